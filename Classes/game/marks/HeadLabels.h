#pragma once

#include "engine/scene/Node.h"

class CharacterHP;
class Label;

// The column over a player's head, from below: an HP bar, the name with the rank beside it, the title, the
// army, the VIP mark and the auto-fight mark. His talisman bobs behind him.
class HeadLabels : public Node
{
public:
    static HeadLabels* create(bool local);
    bool init(bool local);

    // What they change takes its place at the next `layOut`.
    void setName(int level, const std::string& name);
    void setRank(const std::string& rankName);
    void setTitle(const std::string& title);
    void setArmy(const std::string& army);
    void setVipLevel(int level);
    void setAutoFight(bool on);
    void layOut(bool inBattle);

    void addHpBar(bool friendly);
    void setHpRatio(float ratio);

    void setTalismanIcon(int iconId);
    void removeTalismanIcon();
    void changeTalismanIconDirection(int direction) { m_direction = direction; }   // with its next bob

private:
    Label* addLabel(float anchorX);
    Node* addMark(const std::string& picture);
    void flickerMove();

    Label *m_name = nullptr, *m_rank = nullptr, *m_title = nullptr, *m_army = nullptr;
    Node *m_vip = nullptr, *m_autoFight = nullptr;
    CharacterHP* m_hpBar = nullptr;

    Node* m_talisman = nullptr;
    int m_talismanId = 0;
    bool m_talismanRises = false;
    int m_direction = 0;
};
