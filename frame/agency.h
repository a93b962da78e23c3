// Public addresses of the Canada Revenue Agency and of Statistics Canada, as messages and pages show them.
// Look at each of them every year.
#pragma once

namespace agency {

// The calculator of child and family benefits
constexpr char benefitsCalculator[]
    = "https://www.canada.ca/en/revenue-agency/services/child-family-benefits/child-family-benefits-calculator.html";

// Line 34900, donations and gifts
constexpr char donations[] = "https://www.canada.ca/en/revenue-agency/services/tax/individuals/topics/about-your-tax-return/"
                             "tax-return/completing-a-tax-return/deductions-credits-expenses/line-34900-donations-gifts.html";

// The three-letter country codes, in the guide to the NR4 slip
constexpr char countryCodes[] = "https://www.canada.ca/en/revenue-agency/services/forms-publications/publications/t4061/"
                                "nr4-non-resident-tax-withholding-remitting-reporting.html#P482_43418";

// The list of the industry codes
constexpr char industryCodes[] = "https://www23.statcan.gc.ca/imdb/p3VD.pl?Function=getVD&TVD=1369825";

// The senders of e-mail notifications
constexpr char firstNoReply[] = "donotreply-nepasrepondre@cra-arc.gc.ca";
constexpr char secondNoReply[] = "ne_pas_repondre-do_not_reply@cra-arc.gc.ca";

} // namespace agency
