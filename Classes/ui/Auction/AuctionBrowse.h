#pragma once

#include "game/records/Enumerations.h"
#include "ui/Auction/AuctionDropDownList.h"

class AuctionBrowseList;
class AuctionClassify;
class AuctionPanel;
class InputTextField;

struct AuctionFilter
{
    static constexpr int Any = -1;

    void request(EItemType kind, int page, const std::string& name) const;

    int type = Any;
    int detail = Any;   // the class that wears equipment, or a prop's subtype
    int quality = Any;
    int levelFrom = 0, levelTo = 500;
};

// The search for equipment or for props: name, level and quality above, categories on the left, and what was
// found. A chosen range of levels waits for a tap on Search; all else counts with any request.
class AuctionBrowse : public Node
{
public:
    static AuctionBrowse* create(AuctionPanel* panel, EItemType kind);
    bool init(AuctionPanel* panel, EItemType kind);
    void updateAuctionBrowseList();

private:
    using Kind = AuctionDropDownList::Kind;
    struct Chooser
    {
        int index = 0;
        Label* caption = nullptr;
        Node* highlight = nullptr;   // while its list is open
    };

    void addNameField();
    void addChooser(Kind kind, float x);
    void openChoices(Kind kind, Point corner);
    void requestSaleInfoByPage(int page);
    void onSearchButtonButton();
    void onResetButtonButton();
    void __chosseIndex(int index);
    void __chosseExit(int index);
    void searchCategory(int type, int detail);

    EItemType m_kind{};
    float m_barMiddle = 0;
    AuctionFilter m_filter;
    Chooser m_choosers[2];   // by their kind
    InputTextField* m_name = nullptr;
    AuctionClassify* m_categories = nullptr;
    AuctionBrowseList* m_list = nullptr;
};
using AuctionProp = AuctionBrowse;   // unused
