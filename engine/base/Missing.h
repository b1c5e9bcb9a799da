#pragma once

#include <functional>
#include <string>

// Tells the listener, a tour, what was asked for and is missing; the game goes on. Main thread only.
void reportMissing(const std::string& what);    // "picture shop/buy.png"
void reportMissing(const char* kind, int id);   // "text 12"
void setMissingListener(std::function<void(const std::string& what)> listener);
