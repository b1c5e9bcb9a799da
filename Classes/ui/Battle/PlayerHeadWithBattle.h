#pragma once

#include "game/actors/Actor.h"

class Sprite;

// The hero in the upper left corner of a battle: portrait, HP, MP and buffs. A tap on the portrait lets the
// dungeon's menu down, and another pulls it up.
class PlayerHeadWithBattle : public Layer, public IActorHandler
{
public:
    static PlayerHeadWithBattle* create(int touchPriority);
    bool init(int touchPriority);

    void setHp(float ratio) { m_hp.show(ratio); }
    void setMp(float ratio) { m_mp.show(ratio); }

    void onActorChangeHP(Actor* hero) override { setHp(hero->getHPRatio()); }
    void onActorChangeMP(Actor* hero) override { setMp(hero->getMPRatio()); }
    void onActorDeath(Actor* hero) override;

private:
    struct Bar
    {
        Sprite* picture = nullptr;
        Size whole;

        void show(float ratio) const;
    };

    Bar addBar(const std::string& picture, Point place);
    void onHeadMenu();
    void onExitCopyResult();
    Point getMenuPlace(bool shown) const;

    Bar m_hp, m_mp;
    Rect m_frame;
    Node* m_menu = nullptr;   // from the first tap on
    bool m_menuShown = false;
};
