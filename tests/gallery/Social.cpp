/*
 * Opens the windows for friend applications and army mail from a row of three buttons, with sample
 * data in place of a server's.
 */
#include "common/Multilanguage.h"
#include "common/Texts.h"
#include "tests/gallery/Gallery.h"
#include "ui/Friends/FriendApply.h"
#include "ui/Mail/ArmyMailView.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
void showApplications()
{
    openInScene(FriendApply::create(
        {{101, "Borin", 72, 1, 14700}, {102, "Selene", 71, 2, 15100}, {103, "Garrick", 69, 3, 15300}}));
}

GalleryPage social("friends and mail", [](Node* page) {
    if (text(Text::Ok).empty()) Multilanguage::getInstance()->loadStrings();
    const std::pair<const char*, void (*)()> windows[] = {
        {"Applications", showApplications},
        {"To a leader", [] { openInScene(ArmyMailView::createArmyView(ArmyMailView::ToPlayer, "Borin")); }},
        {"To the army", [] { openInScene(ArmyMailView::createArmyView(ArmyMailView::ToWholeArmy)); }}};
    // x grows before each button is placed, which puts them at 200, 400 and 600. The functions are
    // plain pointers, so the lambdas above must not capture.
    for (float x = 0; const auto& [caption, show] : windows)
        put(page, textButton(caption, {page, show})).at(x += 200, 300);
});
}
