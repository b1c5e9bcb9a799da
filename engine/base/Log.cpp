#include "engine/base/Log.h"

#include <atomic>
#include <cstdarg>
#include <cstdio>

namespace
{
std::atomic<bool> enabled = true;

// One write a line, so that lines of several threads do not mix.
void write(const char* tag, const char* format, va_list arguments)
{
    if (!enabled) return;
    char line[4096];
    int used = tag ? std::snprintf(line, sizeof line, "%.60s: ", tag) : 0;
    int wanted = std::vsnprintf(line + used, sizeof line - used - 1, format, arguments);
    if (wanted < 0) return;
    used = std::min<int>(used + wanted, sizeof line - 2);
    if (used == 0 || line[used - 1] != '\n') line[used++] = '\n';
    std::fwrite(line, 1, used, stderr);
}
}

void logLine(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    write(nullptr, format, arguments);
    va_end(arguments);
}

void platformLog(LogPriority, const char* tag, const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    write(tag, format, arguments);
    va_end(arguments);
}

void setLogEnabled(bool on)
{
    enabled = on;
}

void logFailedAssertion(const char* function, const char* message)
{
    logLine("Assert failed: %s in function %s", message, function);
}
