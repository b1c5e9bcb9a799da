#pragma once

// Opens the windows of all features.
class UIMediator
{
public:
    static UIMediator* getInstance();

    void clearup();   // the old scene's menu bars are gone
};
