#pragma once

#include <string>

class HttpServer;

// The updater's side of the sample web server: every client is up to date, and a resource pack waits for it.
// The packs are files of that folder.
void offerUpdates(HttpServer& http, const std::string& packs);
