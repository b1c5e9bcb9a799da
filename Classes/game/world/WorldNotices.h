#pragma once

namespace WorldNotice
{
enum Id : int
{
    // The role screen comes up. Whoever keeps what the server pushes about a hero forgets it now, because the
    // next one's may come before the reply to his login.
    HeroLeft = 3,
};
constexpr Bus<> busOf(Id)
{
    return "APP";
}
}
