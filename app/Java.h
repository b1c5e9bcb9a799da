#pragma once

#include <string>

// Starts a Java VM with the activity, which hands the two paths down to the native side. Without Java they
// are set all the same, and every call into Java gives its fallback.
void startJava(const std::string& storageRoot, const std::string& apkPath);

// What the platform's stand-in has been asked to do since the last call, a line each.
std::string takePlatformNotes();

void stopJava();
