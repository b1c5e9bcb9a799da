#pragma once

#include "ui/widgets/items/ItemFrame.h"
#include "ui/widgets/touch/TouchLayer.h"

class IMiniBackpackViewListener
{
public:
    virtual ~IMiniBackpackViewListener() = default;
    virtual void onButtonClick(ITEM_ATTRIBUTE* item, Point touch) = 0;
    virtual void onButtonDBClick(ITEM_ATTRIBUTE* item) = 0;
};

// A strip with the player's equipment as it is at this moment, first what he wears, from which he picks one.
class MiniBackpackView : public TouchLayer, public IItemFrameListener
{
public:
    static MiniBackpackView* create(int touchPriority);
    bool init(int touchPriority);

    void setListenter(IMiniBackpackViewListener* listener) { m_listener = listener; }

    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame* frame) override;

private:
    Node* createPage(const std::vector<ITEM_ATTRIBUTE*>& items, std::size_t first);

    WeakPtr<IMiniBackpackViewListener> m_listener;
};
