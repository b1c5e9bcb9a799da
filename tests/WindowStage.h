#pragma once

#include "common/Texts.h"
#include "game/tables/Tables.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"

#include <algorithm>

// A veteran's town with the sample's texts and tables, for windows that get replies which no server of a tour
// would send.
class WindowStage : public TownStage
{
protected:
    WindowStage()
    {
        if (text(Text::Traffic).empty()) Multilanguage::getInstance()->loadStrings();
        parseTables();
        logIn(60);
        player().occupation = 1;
        player().bagNumber = 25;
        enterTown();
        requests.take();
    }
    ~WindowStage() override { world().getPlayerItemsMap().clear(); }

    static std::vector<std::string> texts() { return shownTexts(world().getScene()); }
    static int timesShown(const std::string& text) { return int(std::ranges::count(texts(), text)); }

    SentRequests& requests = SentRequests::get();
};
