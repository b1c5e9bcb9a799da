/*
 * Shows a message box by starting this program once more with a marker argument; the child
 * recognises it, shows the box and ends.
 */
#include "app/MessageWindow.h"

#include <SDL.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstring>

namespace
{
constexpr char Option[] = "--message-window";
}

void openMessageWindow(const std::string& text, const std::string& title)
{
    static pid_t process = 0;
    // With WNOHANG, 0 means that the child still runs. Otherwise it has been reaped, and its
    // number may be overwritten.
    if (process && waitpid(process, nullptr, WNOHANG) == 0) return;

    const char* arguments[] = {"client", Option, title.c_str(), text.c_str(), nullptr};
    if (posix_spawn(&process, "/proc/self/exe", nullptr, nullptr, const_cast<char**>(arguments), environ) !=
        0)
        process = 0;
}

bool wasMessageWindow(int argc, char** argv)
{
    if (argc != 4 || std::strcmp(argv[1], Option) != 0) return false;
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_WARNING, argv[2], argv[3], nullptr);
    return true;
}
