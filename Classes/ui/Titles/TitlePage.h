#pragma once

#include "ui/Titles/TitleRows.h"
#include "ui/widgets/lists/RecordList.h"

struct TableViewListData   // a line in the list of titles
{
    int id = 0;
    std::string text;
};

// The character's page on which a title is chosen, beside what one of them and all together add.
class TitlePage : public Node
{
public:
    static TitlePage* create(CPlayerDesignation* titles);
    bool init(CPlayerDesignation* titles);

private:
    std::vector<TableViewListData> listTitles() const;
    void fillRow(ListRow* row, const TableViewListData& title);
    void ButtonSelectCallBack(int id);

    void showDetails(const TableViewListData& title);
    Node* addArea(float y, int heading, const std::optional<std::vector<TableViewEffectData>>& rows);
    void fillEffectRow(ListRow* row, const TableViewEffectData& effect);

    CPlayerDesignation* m_titles = nullptr;
    RecordList<TableViewListData>* m_list = nullptr;
    Node* m_details = nullptr;
};

// What some titles add together. Nothing when none of them has any effect.
std::optional<std::vector<TableViewEffectData>> sumEffects(const std::vector<DesignationEffect>& effects);
