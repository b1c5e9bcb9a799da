#pragma once

namespace WorldNotice   // on the bus "APP"
{
enum : int
{
    // The role screen comes up. Whoever keeps what the server pushes about a hero forgets it now, because the
    // next one's may come before the reply to his login.
    HeroLeft = 3,
};
}
