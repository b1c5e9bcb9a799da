#pragma once

#include "ui/BlacksmithShop/ShowBlacksmith.h"
#include "ui/widgets/frames/GameWindow.h"

// The smithy, with a button for each craft.
class BlacksmithShop : public GameWindow
{
public:
    struct Craft
    {
        BlacksmithShopTag tag;
        int feature;
        const char* picture;
        Point place;
        int guideElement;   // 0: no guide points at it
    };
    static const Craft* findCraft(BlacksmithShopTag tag);   // null for the smithy itself

    static BlacksmithShop* create();
    bool init() override;

    void close() override;

private:
    void addCraft(const Craft& craft);
    void onCraft(const Craft& craft);
};
