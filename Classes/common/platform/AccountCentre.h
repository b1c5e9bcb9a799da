#pragma once

#include <string>

// The address of the publisher's account centre, with a slash at its end. It is a setting of the build, which
// the environment variable CLIENT_ACCOUNT_CENTRE overrides.
std::string getAccountCentre();

// The same for the developer's server, which has the update notes: CLIENT_DOWNLOAD_SERVER.
std::string getDownloadServer();
