#pragma once

// Turns the server's scenes into running ones, and knows who is in them.
class GameMediator
{
public:
    static GameMediator* getInstance();

    void cleanup();   // the old scene's actors are gone
};
