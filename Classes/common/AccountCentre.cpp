/*
 * Returns the environment's address, or the built-in one if that is unset or empty.
 */
#include "common/AccountCentre.h"

#include <cstdlib>

std::string getAccountCentre()
{
    const char* chosen = std::getenv("CLIENT_ACCOUNT_CENTRE");
    std::string address = chosen && *chosen ? chosen : ACCOUNT_CENTRE;
    if (!address.ends_with('/')) address += '/';
    return address;
}
