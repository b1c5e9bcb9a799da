/*
 * Builds the smithy's window from one table, whose rows give each craft its feature, picture,
 * place and guide element. init() turns the rows into buttons with a level beneath; a press checks
 * the feature, tells the tutorial and opens the craft over this window. findCraft() lends the same
 * rows to ShowBlacksmith(), which takes from them the feature to check.
 */
#include "ui/BlacksmithShop/BlacksmithShop.h"

#include "common/nodes/Screen.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "ui/BlacksmithShop/BlacksmithTexts.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
using enum BlacksmithShopTag;

constexpr BlacksmithShop::Craft Crafts[] = {
    {Enhancement, Feature::Enhancement, "systemMenu/QiangHua.png", {460, 159}, 802},
    {Synthesis, Feature::JewelSynthesis, "systemMenu/HeCheng.png", {119, 414}, 801},
    {Reroll, Feature::Rerolling, "systemMenu/XiLian.png", {472, 412}, 803},
    {Inlay, Feature::Inlaying, "systemMenu/XiangQian.png", {669, 283}, 804},
    {Inheritance, Feature::Inheritance, "systemMenu/JiCheng.png", {828, 413}, 805},
    {GemConversion, Feature::GemConversion, "systemMenu/ZhuanHuan.png", {329, 460}, 806},
    {Decomposition, Feature::Decomposition, "systemMenu/FenJie.png", {222, 222}, 0},
};
}

const BlacksmithShop::Craft* BlacksmithShop::findCraft(BlacksmithShopTag tag)
{
    const Craft* found = std::ranges::find(Crafts, tag, &Craft::tag);
    // std::end means that no row matched, as happens for Smithy.
    return found == std::end(Crafts) ? nullptr : found;
}

BlacksmithShop* BlacksmithShop::create()
{
    return created(new BlacksmithShop);
}

bool BlacksmithShop::init()
{
    Sprite* background = Sprite::create("BlacksmithShop/BlacksmithBackground.jpg");
    const Size screen = getScreenSize();
    // The picture sets the size of the window; without one the window takes that of the screen.
    if (!GameWindow::init(background ? background->getContentSize() : screen)) return false;
    announceEnd();
    tutorial().AddUI(this, GuideWindow::Blacksmith);

    putBackdrop(this);
    put(this, background).center();
    for (const Craft& craft : Crafts) addCraft(craft);

    Node* close = addCloseButton({0, 0}, "Copy/copyCloseUp.png", "Copy/copyCloseDown.png");
    tutorial().AddUIElement(nullptr, close, ElementKind::Slot, GuideWindow::Blacksmith, GuideElement::Close);
    const auto [width, height] = getContentSize();
    CommonHelpButton::create(
        this, CommonHelpButton::Special, CommonHelpButton::Blacksmith, {width - 110, height - 41});
    return true;
}

void BlacksmithShop::addCraft(const Craft& craft)
{
    // The handler keeps a reference to the row, not a copy. That holds because the rows lie in
    // Crafts, which lasts as long as the program; a row built on the stack would be gone by the
    // time of the press.
    Node* way =
        put(this, button(craft.picture, this, [&craft, this] { onCraft(craft); })).center().at(craft.place);
    if (craft.guideElement)
        tutorial().AddUIElement(nullptr, way, ElementKind::Slot, GuideWindow::Blacksmith, craft.guideElement);

    const int level = tutorial().GetFunModulePoint()->GetFunModuleOpenLevel(craft.feature);
    // The caption takes its height from the button's bounding box, so a picture of another size
    // moves it along.
    put(this, label(std::to_string(level) + text(SmithText::OpensAtLevel), 25, Yellow))
        .anchor(0.5f, 1)
        .at(craft.place.x, way->boundingBox().y);
}

void BlacksmithShop::onCraft(const Craft& craft)
{
    // A locked craft stops here, so the guide isn't told of a click that opened nothing.
    if (!isFeatureOpen(craft.feature, true)) return;
    if (craft.guideElement) tutorial().SetClickUIElement(GuideWindow::Blacksmith, craft.guideElement);
    // The 0 stands for no item. NoTag leaves the tag of the feature panel to the smithy beneath,
    // for which ShowBlacksmith() looks when it is asked for the smithy again.
    ShowBlacksmith(craft.tag, 0, NoTag);
}

void BlacksmithShop::close()
{
    GameWindow::close();
    // Tells the guide of the same element that init() registered for the close button, whichever
    // way led to close().
    tutorial().SetClickUIElement(GuideWindow::Blacksmith, GuideElement::Close);
}
