/*
 * Opens the smithy, one of its crafts, or the inheritance with two items, and returns the window
 * it has put into the window scene. For a craft, findCraft() tells which feature must be open,
 * createCraft() builds the window and showOverScene() centres it over what is there. The smithy
 * skips that check, but gives way to a window that already has the feature panel's tag.
 */
#include "ui/BlacksmithShop/ShowBlacksmith.h"

#include "game/guide/Features.h"
#include "ui/BlacksmithShop/BlacksmithShop.h"
#include "ui/BlacksmithShop/popups/CGemsConversion.h"
#include "ui/BlacksmithShop/popups/StrongPanel.h"
#include "ui/BlacksmithShop/popups/SynthesisPanel.h"
#include "ui/BlacksmithShop/popups/XilianAgainPanel.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopView.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/frames/WindowScene.h"

using enum BlacksmithShopTag;

namespace
{
// Also over a window with the same tag: the bag stays open under the one that its tooltip leads to.
Node* showOverScene(Node* window, int tag)
{
    return put(windowScene(), window).center().at(getScreenMiddle()).tag(tag);
}

Node* createCraft(BlacksmithShopTag tag, int itemId)
{
    switch (tag)
    {
    case Enhancement:
        return StrongPanel::create(itemId);
    case Reroll:
        return XilianAgainPanel::create(itemId);
    case Synthesis:
        return SynthesisPanel::create(itemId);
    case GemConversion:
        return CGemsConversion::createWithItemID(itemId);
    case Inlay:
        // This craft and the next two share one view and differ in the menu entry. Without an item
        // the braces hold a 0.
        return BlacksmithShopView::create(BlacksmithShopMenu::Inlay, {itemId});
    case Inheritance:
        return BlacksmithShopView::create(BlacksmithShopMenu::Inheritance, {itemId});
    case Decomposition:
        return BlacksmithShopView::create(BlacksmithShopMenu::Decomposition, {itemId});
    default:
        // Smithy would end here, but ShowBlacksmith() deals with it before it calls this.
        return nullptr;
    }
}
}

Node* ShowBlacksmith(BlacksmithShopTag tag, int playerItemId, int windowTag)
{
    // Null here means that a window with this tag is already open, not that something is locked.
    if (tag == Smithy)
        return isWindowOpen(SceneTag::FeaturePanel)
                   ? nullptr
                   : showOverScene(BlacksmithShop::create(), SceneTag::FeaturePanel);

    const BlacksmithShop::Craft* craft = BlacksmithShop::findCraft(tag);
    // A tag without a row must stop before its feature is read through the null pointer.
    if (!craft || !isFeatureOpen(craft->feature, true)) return nullptr;
    return showOverScene(createCraft(tag, playerItemId), windowTag);
}

Node* ShowInherit(int sourceItemId, int targetItemId)
{
    if (!isFeatureOpen(Feature::Inheritance, true)) return nullptr;
    // The order counts: the giver comes first, then the heir. ShowBlacksmith() can pass this view
    // one item alone.
    return showOverScene(
        BlacksmithShopView::create(BlacksmithShopMenu::Inheritance, {sourceItemId, targetItemId}),
        SceneTag::FeaturePanel);
}
