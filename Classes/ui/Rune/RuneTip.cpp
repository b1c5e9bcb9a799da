/*
 * Shows one tip at a time for a rune, a shop offer or a plain text, each built as a column of
 * rows. Only a rune of the player gets buttons, chosen by its quality and by whether it is worn. A
 * button keeps a copy of the rune, looks it up again in the open window's model when clicked,
 * hands the current one to a small action function and closes the tip.
 */
#include "ui/Rune/RuneTip.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/requests/RuneRequests.h"
#include "ui/Rune/RuneControl.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

namespace
{
// All three kinds of tip share the tag, so CloseRuneTip needs no word on which one is open.
constexpr int TipTag = 138, TipTouches = -999;

void sell(const PlayerAmulet& rune)
{
    NET_SellRuneFragment(rune.id);
}

void wear(const PlayerAmulet& rune)
{
    RuneControl::getInstance()->loadRune(rune.id, RuneControl::AnySlot);
}

void takeOff(const PlayerAmulet& rune)
{
    // A worn rune is named by its slot, while the other requests in this file go by id or pass the
    // rune itself.
    RuneControl::getInstance()->unloadRune(rune.position, RuneControl::AnySlot);
}

void feed(const PlayerAmulet& rune)
{
    // An empty bottle is reported here, without asking the server.
    if (player().magicBottle > 0)
        RuneControl::getInstance()->premingSigleRune(rune);
    else
        ShowTexttip(text(RuneText::BottleEmpty), Red);
}

void toggleLock(const PlayerAmulet& rune)
{
    NET_changeRuneLockState(rune.id);
}

void refine(const PlayerAmulet& rune)
{
    NET_refineSigleRune(rune.id);
}

std::string experienceText(const PlayerAmulet& rune)
{
    // For an experience rune expectExp is what it gives when devoured; for others it is the goal,
    // as in 30/100.
    if (rune.quality == ExperienceRune)
        return text(RuneText::GivesExperience) + std::to_string(rune.expectExp);
    if (rune.isMaxLevel == 1) return text(RuneText::HighestLevel);
    return formatText("%s%d/%d", text(RuneText::Experience), rune.exp, rune.expectExp);
}
}

void ShowRuneTip(Point at, const PlayerAmulet& rune, bool loaded)
{
    RuneTip::create(rune, loaded)->show(at, TipTag, TipTouches);
}

void ShowRuneTip(Point at, const AmuletShop& offer)
{
    RuneTip::create(offer)->show(at, TipTag, TipTouches);
}

void ShowRuneTip(Point at, const std::string& text)
{
    RuneTip::create(text)->show(at, TipTag, TipTouches);
}

void CloseRuneTip()
{
    TipColumn::close(TipTag);
}

RuneTip* RuneTip::create(const PlayerAmulet& rune, bool loaded)
{
    return created(new RuneTip, rune, loaded);
}

RuneTip* RuneTip::create(const AmuletShop& offer)
{
    return created(new RuneTip, offer);
}

RuneTip* RuneTip::create(const std::string& text)
{
    return created(new RuneTip, text);
}

bool RuneTip::init(const PlayerAmulet& rune, bool loaded)
{
    if (!TipColumn::init()) return false;

    describe(rune);
    // The caption names the change, not the present state; one request serves both directions.
    const Choice lock{rune.isLock ? RuneText::Unlock : RuneText::Lock, toggleLock};
    // Tested before loaded, so a fragment offers nothing but its sale.
    if (rune.quality == RuneFragment)
        addButtons(rune, {{RuneText::Sell, sell}});
    else if (loaded)
        addButtons(rune, {{RuneText::TakeOff, takeOff}, {RuneText::Feed, feed}, lock});
    else
        addButtons(rune, {{RuneText::Wear, wear}, {RuneText::Feed, feed}, lock, {RuneText::Refine, refine}});
    return true;
}

bool RuneTip::init(const AmuletShop& offer)
{
    if (!TipColumn::init()) return false;

    // The offer is dressed up as a fresh rune of level 1, so describe can serve both. Its exp
    // becomes the goal, with 0 reached so far. There are no buttons, as the player does not own it
    // yet.
    describe(
        {.amuletId = offer.amuletId,
         .level = 1,
         .quality = offer.quality,
         .expectExp = offer.exp,
         .amuletProp = offer.amuletProp});
    return true;
}

bool RuneTip::init(const std::string& text)
{
    if (!TipColumn::init()) return false;

    Label* lines = Label::create(text, "Arial", 20, {.box = {Width, 120}, .align = Align::Left});
    addRow(Placed(lines).color(Pale), 0);
    return true;
}

void RuneTip::describe(const PlayerAmulet& rune)
{
    // An unknown kind loses only its title; the rows below are still shown.
    if (const RuneBaseProp* kind = RuneHelper::getInstance()->getRuneBaseProp(rune.amuletId))
        addRow(label(formatText("%sLv.%d", kind->name, rune.level), 35, getERuneQualityColor(rune.quality)));
    addRow(label(experienceText(rune), 20, White));
    if (rune.quality == ExperienceRune) return;

    for (const auto& [type, value] : rune.amuletProp)
        addRow(
            label(formatText("%s+%d", getEPropertyTypeName(EAdditionPropertyType(type)), value), 20, White));
}

void RuneTip::addButtons(const PlayerAmulet& rune, const std::vector<Choice>& choices)
{
    auto makeButton = [&](const Choice& choice) {
        // The rune is captured by value, because the model's lists may be replaced while the tip
        // is open. If the window has closed, or the rune is gone or moved, the click only closes
        // the tip.
        auto onClick = [rune, choice] {
            const RuneModel* model = RuneHelper::getInstance()->getModel();
            if (const PlayerAmulet* now = model ? model->findUnmoved(rune) : nullptr) choice.act(*now);
            // Stays last, since closing can destroy the button whose handler is running.
            CloseRuneTip();
        };
        UIGButton* button = textButton("", {this, onClick}, {}, {120, 0});
        caption(button, text(choice.caption), 18)->setOutline(2);
        button->setTouchPriority(TouchPriority::MessageBox);
        return button;
    };
    // Two buttons to a row: three choices give a pair and a single one. The last index is checked
    // before the second button is made, and a row with one button gets no gap.
    for (std::size_t i = 0; i < choices.size(); i += 2)
    {
        Line* row = Line::create({makeButton(choices[i])}, 60);
        const bool isPair = i + 1 < choices.size();
        if (isPair) row->append(makeButton(choices[i + 1]));
        addRow(row, isPair ? Gap : 0);
    }
}
