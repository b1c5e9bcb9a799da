#pragma once

#include "ui/Rune/RuneModel.h"
#include "ui/widgets/lists/TipColumn.h"

// What a rune is, and for one of the player's what can be done with it.
class RuneTip : public TipColumn
{
public:
    static RuneTip* create(const PlayerAmulet& rune, bool loaded);
    static RuneTip* create(const AmuletShop& offer);
    static RuneTip* create(const std::string& text);
    bool init(const PlayerAmulet& rune, bool loaded);
    bool init(const AmuletShop& offer);
    bool init(const std::string& text);

private:
    struct Choice
    {
        int caption;
        void (*act)(const PlayerAmulet& rune);
    };

    void describe(const PlayerAmulet& rune);
    void addButtons(const PlayerAmulet& rune, const std::vector<Choice>& choices);
};

// Each shows a tip in place of the one that is open.
void ShowRuneTip(Point at, const PlayerAmulet& rune, bool loaded);
void ShowRuneTip(Point at, const AmuletShop& offer);
void ShowRuneTip(Point at, const std::string& text);
void CloseRuneTip();
