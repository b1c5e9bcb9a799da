/*
 * Picks each server address from an environment variable or else from the build's setting, and
 * ends it with a slash so that paths can be appended.
 */
#include "common/platform/AccountCentre.h"

#include <cstdlib>

namespace
{
std::string chosenAddress(const char* variable, const char* builtIn)
{
    const char* chosen = std::getenv(variable);
    // An empty variable counts as unset.
    std::string address = chosen && *chosen ? chosen : builtIn;
    if (!address.ends_with('/')) address += '/';
    return address;
}
}

std::string getAccountCentre()
{
    return chosenAddress("CLIENT_ACCOUNT_CENTRE", ACCOUNT_CENTRE);
}

std::string getDownloadServer()
{
    return chosenAddress("CLIENT_DOWNLOAD_SERVER", DOWNLOAD_SERVER);
}
