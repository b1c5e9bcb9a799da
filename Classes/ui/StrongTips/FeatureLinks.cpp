/*
 * Picks the menu call of UIMediator that opens a feature's window; a feature without a case here
 * opens nothing.
 */
#include "ui/StrongTips/FeatureLinks.h"

#include "game/guide/Features.h"
#include "ui/Shell/UIMediator.h"

void openFeatureWindow(int feature)
{
    UIMediator* hub = UIMediator::getInstance();
    switch (feature)
    {
    case Feature::Skills:
        return hub->onSkillMenu(nullptr);
    case Feature::Culture:
        return hub->onCultureMenu(nullptr);
    case Feature::StarSigns:
        return hub->onConstellationMenu(nullptr);
    case Feature::Runes:
        return hub->onRunesMenu(nullptr);
    case Feature::Army:
        return hub->onArmyMenu(nullptr);
    case Feature::RoomDungeons:
        return hub->onUndergroundCityMenu(nullptr);
    case Feature::Enhancement:
    case Feature::Rerolling:
    case Feature::JewelSynthesis:
    case Feature::Inlaying:
        // One call serves these four, so it is given the feature to tell them apart.
        return hub->onIntoMenu(feature);
    }
}
