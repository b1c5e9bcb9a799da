#pragma once

class HttpServer;

constexpr int FullServer = 2;   // the game server that lets nobody in

// The publisher's account centre on the sample world's web server. It knows everybody, and two game servers,
// which are the same one: the full one refuses by its number.
void answerLogins(HttpServer& http, int gamePort);
