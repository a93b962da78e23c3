#include "credit_worksheet_pages.h"

using namespace pages;

bool WSTpEmail_tab1::validatePage()
{
    PutDataToDoc();
    const bool isValid = static_cast<DataWSTpEmail *>(m_pData)->validate();
    if (!isValid)
        gMsgInformation(0, tr("Please make sure email addresses are exactly identical."), this);
    return isValid;
}
