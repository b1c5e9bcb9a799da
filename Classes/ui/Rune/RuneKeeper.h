#pragma once

#include "engine/scene/Node.h"

class Label;
class UIDropMenuButton;
class UIGButton;
struct RuneModel;

// Where runes are made: six keepers who write them for silver, and buttons that deal with many at once.
class RuneKeeper : public Node
{
public:
    static RuneKeeper* create(const RuneModel* model);   // which must outlive it
    bool init(const RuneModel* model);

    void refereshRuneKeeper();
    void closeDropMenu();

private:
    struct Keeper
    {
        UIGButton* button = nullptr;
        Label* price = nullptr;
    };

    void addKeeper(int index);
    void addInvitation();
    void addOneKeyButtons();
    void addQualityMenu();

    void writeRune(int keeper, bool paid);
    void inviteMaster();
    void writeMany();
    void refineAll();
    void sellFragments();

    const RuneModel* m_model = nullptr;
    std::array<Keeper, 6> m_keepers;
    Label* m_invitations = nullptr;
    UIDropMenuButton* m_quality = nullptr;
};
