/*
 * Puts a player and her pet on a town map to show how the pet follows. A tap is turned into map
 * coordinates and, where the map can be walked on, becomes the player's new path; the pet gets no
 * order from this code. On every update the distance between the two decides what the status label
 * says.
 */
#include "engine/text/Label.h"
#include "game/actors/Pet.h"
#include "game/actors/Player.h"
#include "game/records/SceneRecords.h"
#include "game/scene/Map.h"
#include "tests/gallery/Gallery.h"

namespace
{
constexpr int ArenaMap = 80001;

// A wolf that follows its mistress, wherever a tap sends her.
class Walkies : public Layer
{
public:
    bool init() override
    {
        m_map = put(this, Map::create(ArenaMap, Map::Town, 0)).at(0, -40);
        m_map->setScrollable(false);
        ScenePlayer mistress;
        mistress.playerBaseId = 1;
        mistress.level = 20;
        mistress.nickName = "Sylva";
        mistress.partList = {23204, 23205};
        m_owner = put(m_map, Player::create(mistress, true, false)).at(200, 150);

        BattleMonster wolf;
        wolf.name = "Fang";
        wolf.headModule = 20002;
        wolf.partList = {20002};
        wolf.quality = Monster::General;
        wolf.movevelocity = 45;
        wolf.moverangeMin = 20;
        wolf.moverangeMax = 60;
        wolf.minWaittime = 300;
        wolf.maxWaittime = 900;
        // The player is made first because the pet is given her as its owner. Both are children of
        // the map, so their positions can be compared directly.
        m_pet = put(m_map, Pet::create(2, wolf.partList, {}, m_owner)).at(820, 220);
        m_pet->setBattleMonster(wolf);
        m_pet->CreateAI(wolf.aiType);   // no monster thinks in a town by itself

        m_status = put(this, Label::create("", "Arial", 24, {.outline = 2})).at(480, 560);
        takeTouches(0, false);
        scheduleUpdate();
        return true;
    }

    bool touchBegan(Touch* touch) override
    {
        // The map stands at (0, -40), so without scaling or scrolling a tap at (300, 200) means
        // (300, 240) on the map.
        const Point place = m_map->toNodeSpace(touch);
        if (m_map->isWalkable(place)) m_owner->move(std::list{place});
        return false;
    }

    void update(float) override
    {
        // They start about 624 apart, so the label says "left behind" until the pet has come
        // closer than 100.
        const bool isNear = distance(m_pet->getPosition(), m_owner->getPosition()) < 100;
        m_status->setText(isNear ? "Fang is at her heels" : "Fang is left behind");
    }

private:
    Map* m_map = nullptr;
    Player* m_owner = nullptr;
    Pet* m_pet = nullptr;
    Label* m_status = nullptr;
};

GalleryPage pet("a pet", [](Node* page) { put(page, created(new Walkies)); });
}
