#pragma once

#include <string>

enum class LogPriority
{
    Debug,
    Info
};

// A line of the engine's log, printf style, from any thread. A long text is cut.
void logLine(const char* format, ...) __attribute__((format(printf, 1, 2)));

// A line of the platform's log under a tag of its own.
void platformLog(LogPriority priority, const char* tag, const char* format, ...)
    __attribute__((format(printf, 3, 4)));

// Off for measurements, on otherwise.
void setLogEnabled(bool enabled);

// From here on the log goes into that new file instead of the standard error. False when it can't be made.
bool setLogFile(const std::string& path);

void logFailedAssertion(const char* function, const char* message);

// A broken rule is logged with the function's name, and the program goes on.
#define ASSERT(condition, message) ((condition) ? void() : logFailedAssertion(__func__, message))
