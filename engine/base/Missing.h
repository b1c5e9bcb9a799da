#pragma once

#include <functional>
#include <string>

// What is asked for and isn't there is passed over for a player. A tour wants to know. Main thread only.
void reportMissing(const std::string& what);    // "picture shop/buy.png"
void reportMissing(const char* kind, int id);   // "text 12"
void setMissingListener(std::function<void(const std::string& what)> listener);
