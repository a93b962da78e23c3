#include "t1219.h"

void CTaxData_T1219::OfDifference::calculate(double lawsRate)
{
    difference = amount - subtracted;
    rate = lawsRate;
    tax = difference * rate;
}

int CTaxData_T1219::Calculate01()
{
    nl.calculate(0.622);
    pe.calculate(0.575);
    ns.calculate(0.575);
    nb.calculate(0.57);
    on.calculate(0.3781);
    mb.calculate(0.5);
    sk.calculate(0.5);
    ab.calculate(0.35);
    bc.calculate(0.378);
    yk.calculate(0.44);
    nt.calculate(0.45);
    nu.calculate(0.45);
    return 0;
}
