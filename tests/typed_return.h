// Whole returns written as a text, for tables of cases.
#pragma once

#include "cases.h"
#include "whole_return.h"

/// Forms with their entries, in the order in which they are typed: "T1: fld_DOB=-40; spouse T4: box_14=30000". A form that is
/// not there yet is added, "remove T1032" takes one away, "share T5" shares one with the spouse, and "province 11" moves.
inline void fillIn(Return &theReturn, const QString &forms)
{
    for (QString form : forms.split("; ", Qt::SkipEmptyParts)) {
        Taxpayer *taxpayer = &theReturn.taxpayer();
        if (form.startsWith("spouse ")) {
            if (!theReturn.spouse())
                theReturn.addSpouse();
            taxpayer = theReturn.spouse();
            form.remove(0, 7);
        }
        if (form.startsWith("remove ")) {
            theReturn.remove(*taxpayer->find(form.mid(7).toLatin1()));
            theReturn.calculate();
            continue;
        }
        if (form.startsWith("share ")) {
            theReturn.share(*taxpayer->find(form.mid(6).toLatin1()));
            theReturn.calculate();
            continue;
        }
        if (form.startsWith("province ")) {
            taxpayer->setProvince(ENUMTYPE_PROVINCE(form.mid(9).toInt()));
            theReturn.calculate();
            continue;
        }
        const QByteArray kind = form.section(": ", 0, 0).toLatin1();
        CTaxData_Form *present = taxpayer->find(kind);
        CTaxData_Form &entered = present ? *present : theReturn.add(*taxpayer, *findFormKind(kind));
        enter(entered, form.section(": ", 1));
        theReturn.edited(entered);
    }
}
