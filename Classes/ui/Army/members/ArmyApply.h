#pragma once

#include "common/Notices.h"
#include "ui/Army/ArmyTable.h"
#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;

struct ArmyApplyPlayer
{
    int playerBaseId = 0;
    std::string name;
    int occupation = 0, level = 0, fight = 0;
};

// A list of players on whom an officer decides, one by one or all at once.
class ArmyPlayerList : public DialogFrame
{
protected:
    bool init(int title, float rowWidth, UiNotice::Reply listNotice);
    void addButtonForAll(int caption, float x, Handler<UIGButton*> click);
    void remove(int playerBaseId, bool all);

    virtual std::vector<Node*> createButtons(int playerBaseId) = 0;

private:
    void fillRow(ListRow* row, const ArmyApplyPlayer& player);
    void onPlayers(const CReadNetData& packet);

    ArmyTable* m_table = nullptr;
    RecordList<ArmyApplyPlayer>* m_list = nullptr;
};

// Those who want to join.
class ArmyApply : public ArmyPlayerList
{
public:
    static ArmyApply* create();
    bool init() override;

private:
    std::vector<Node*> createButtons(int playerBaseId) override;
    void onDecided(const CReadNetData& packet);
};

// The members who may not speak in the army's channel.
class ArmyGag : public ArmyPlayerList
{
public:
    static ArmyGag* create();
    bool init() override;

private:
    std::vector<Node*> createButtons(int playerBaseId) override;
    void onLifted(const CReadNetData& packet);
};
