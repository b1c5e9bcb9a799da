/*
 * Gives the bottom menu one callback per button, with empty bodies, so an implementer overrides
 * just those it cares about. The pointer is the pressed button, or null when the call doesn't come
 * from a press.
 */
#pragma once

class Sprite;

// Hears of touches on the bottom menu. The button may be null.
class IBottomMenuHandler
{
public:
    // The default answer refuses, so a handler that doesn't override this keeps the menu from
    // moving.
    virtual bool onMainMenu(Sprite* button) { return false; }   // whether the menu may fold or unfold
    virtual void onCharacterMenu(Sprite* button) {}
    virtual void onSkillMenu(Sprite* button) {}
    virtual void onBlacksmithMenu(Sprite* button) {}
    virtual void onTaskMenu(Sprite* button) {}
    virtual void onConstellationMenu(Sprite* button) {}
    virtual void onRunesMenu(Sprite* button) {}
    virtual void onSocialMenu(Sprite* button) {}
    virtual void onArmyMenu(Sprite* button) {}
    virtual void onSettingMenu(Sprite* button) {}
    virtual void onHookMenu(Sprite* button) {}
    virtual void onMailMenu(Sprite* button) {}
    virtual void onRankMenu(Sprite* button) {}
    virtual void onAuctionMenu(Sprite* button) {}
    virtual void onMiniMapMenu(Sprite* button) {}
    virtual void onCustomerServiceMenu(Sprite* button) {}
    virtual void onGuideMenu(Sprite* button) {}
    virtual void onMingWen(Sprite* button) {}
    virtual void onTalismanMenu(Sprite* button) {}
    virtual void onCultureMenu(Sprite* button) {}
    virtual void onPersonalTerritoryMenu(Sprite* button) {}

protected:
    // Protected and not virtual: nobody can delete a handler through this interface, which
    // therefore never owns one.
    ~IBottomMenuHandler() = default;
};
