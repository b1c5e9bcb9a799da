/*
 * Both variadic log functions hand their arguments to `write`, which builds the line in a stack
 * buffer and passes it on in a single call. The switch and the current output are atomics, so the
 * threads share no lock here.
 */
#include "engine/base/Log.h"

#include <atomic>
#include <cstdarg>
#include <cstdio>

namespace
{
std::atomic<bool> enabled = true;
std::atomic<std::FILE*> file = nullptr;   // null: the standard error

// One write a line, so that lines of several threads do not mix.
void write(const char* tag, const char* format, va_list arguments)
{
    if (!enabled) return;
    char line[4096];
    int used = tag ? std::snprintf(line, sizeof line, "%.60s: ", tag) : 0;
    int wanted = std::vsnprintf(line + used, sizeof line - used - 1, format, arguments);
    if (wanted < 0) return;
    // vsnprintf returns the length it wanted, not what it wrote. An untagged text of 5000
    // characters is cut back to 4094, which leaves room for the newline.
    used = std::min<int>(used + wanted, sizeof line - 2);
    if (used == 0 || line[used - 1] != '\n') line[used++] = '\n';
    std::FILE* out = file;
    std::fwrite(line, 1, used, out ? out : stderr);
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

bool setLogFile(const std::string& path)
{
    std::FILE* opened = std::fopen(path.c_str(), "we");
    if (!opened) return false;
    std::setvbuf(opened, nullptr, _IOLBF, BUFSIZ);   // whole also after a crash
    file = opened;
    return true;
}

void logFailedAssertion(const char* function, const char* message)
{
    logLine("Assert failed: %s in function %s", message, function);
}
