/*
 * Lets the player pick one of the dumpling kinds and hands the kind and its count to the caller's
 * handler. Slots, DumplingKinds and m_counts share one index, which a picture's click passes to
 * selectDumpling() and confirm() reads from m_selected. Cancelling closes the dialog without
 * calling the handler.
 */
#include "ui/Dumplings/SelectDumpling.h"

#include "common/Texts.h"

namespace
{
constexpr int Kinds = DumplingKinds.size();

// Gold stands on the left.
constexpr struct Slot
{
    Point place;
    Color3 color;
} Slots[Kinds] = {{{330, 110}, {0, 0, 255}}, {{195, 110}, Red}, {{60, 110}, Yellow}};
}

SelectDumpling* SelectDumpling::create(const DumplingCounts& counts, Chosen onChosen)
{
    return created(new SelectDumpling, counts, std::move(onChosen));
}

bool SelectDumpling::init(const DumplingCounts& counts, Chosen onChosen)
{
    if (!DumplingDialog::init(
            {480, 300}, DumplingText::WhichKind, {240, 230}, {400, 210}, {20, 80, 440, 130}))
        return false;

    m_counts = counts;
    m_onChosen = std::move(onChosen);
    addButtons(
        {60, 25, 131, 47}, 300, {DumplingText::Redeem, {this, &SelectDumpling::confirm}},
        {Text::Cancel, {this, &SelectDumpling::close}});
    for (int index = 0; index < Kinds; ++index) addKind(index);
    // The frame must exist before selectDumpling() moves it; index Kinds - 1 is the leftmost slot.
    m_selection = putBox(this, {0, 0, 86, 86}, "PublicResource/ItemBox/LockBoxUnlockSelect.png");
    selectDumpling(Kinds - 1);
    return true;
}

void SelectDumpling::addKind(int index)
{
    const DumplingKind& kind = DumplingKinds[index];
    const auto [place, color] = Slots[index];
    put(this, stillButton(kind.picture, {this, [this, index] { selectDumpling(index); }})).at(place);
    put(this, label(text(kind.name), 20, color)).at(place + Point{40, -15});
    // The z keeps the count above the selection frame, which is added later.
    put(this, label(std::to_string(m_counts[index]), 20, Green)).at(place + Point{70, 10}).z(3);
}

void SelectDumpling::selectDumpling(int index)
{
    m_selected = index;
    m_selection->setPosition(Slots[index].place);
}

void SelectDumpling::confirm()
{
    // The count isn't checked here, so the handler can get 0.
    m_onChosen(DumplingKinds[m_selected], m_counts[m_selected]);
    close();
}
