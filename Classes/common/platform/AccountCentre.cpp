#include "common/platform/AccountCentre.h"

#include <cstdlib>

namespace
{
std::string chosen(const char* variable, const char* builtIn)
{
    const char* value = std::getenv(variable);
    return value && *value ? value : builtIn;
}

std::string chosenAddress(const char* variable, const char* builtIn)
{
    std::string address = chosen(variable, builtIn);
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

std::string getServerZone()
{
    return chosen("CLIENT_SERVER_ZONE", SERVER_ZONE);
}
