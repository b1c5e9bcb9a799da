#pragma once

#include "engine/scene/Node.h"

class Label;
struct TalismanItemData;

// What a talisman is and gives, with the button that sends it out or calls it back.
class TalismanItemInfo : public Node
{
public:
    static TalismanItemInfo* create();
    bool init() override;

    void refreshTalismanItemInfo(const TalismanItemData* talisman);   // null empties it

private:
    void drawItemBaseInfo(const TalismanItemData& talisman);
    void drawItemExtraInfo(const TalismanItemData& talisman);
    void drawItemAdditionInfo(const TalismanItemData& talisman);
    void addExpeditionButton(const TalismanItemData& talisman);
    Label* write(const std::string& line, Point left, Color3 color, int fontSize = 18);

    Node* m_content = nullptr;
};
