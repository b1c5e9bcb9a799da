#pragma once

#include "engine/scene/Node.h"

class Label;
class Sprite;

// The gauge of the monster that the hero fights: portrait, name and a stack of bars of equal worth, of which
// the top one drains first. Its place is its lower right corner.
class MonsterHead : public Node
{
public:
    enum EBarType : int   // a monster's quality
    {
        General = 1,   // always has one bar
        Elite,
        Boss,
    };

    static MonsterHead* create(EBarType type, Sprite* portrait, const char* name, int barCount);
    bool init(EBarType type, Sprite* portrait, const char* name, int barCount);
    static void preLoadResource() {}   // unused

    EBarType getType() const { return m_type; }
    void setHpRatio(float ratio);
    void setDeath(bool dead);   // blinks, and hides the head; only its owner shows it again
    void hideSelf() { setVisible(false); }
    void setScale(float scale) override;   // the name keeps its size

private:
    void showBar(Sprite* bar, int index, float part);

    EBarType m_type = General;
    int m_barCount = 0;
    Node* m_deathFlag = nullptr;
    Label *m_name = nullptr, *m_count = nullptr;
    std::vector<RefPtr<Sprite>> m_barPictures;   // from the last bar up, and round again
    Sprite *m_topBar = nullptr, *m_lowerBar = nullptr;
};
