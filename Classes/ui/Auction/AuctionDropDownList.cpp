/*
 * Shows the choices of one kind as a column of equally high rows and turns a touch into a row
 * number. The same table from choicesOf serves to size the window, to write the rows and to give
 * callers the level limits, so a row number is also an index into it.
 */
#include "ui/Auction/AuctionDropDownList.h"

#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionTexts.h"
#include "ui/widgets/Pictures.h"

std::span<const AuctionDropDownList::Choice> AuctionDropDownList::choicesOf(Kind kind)
{
    using namespace AuctionText;
    static constexpr Choice LevelRanges[] = {
        {AnyLevel},
        {UpTo30, Pale, 0, 30},
        {UpTo60, Pale, 31, 60},
        {UpTo90, Pale, 61, 90},
        {UpTo120, Pale, 91, 120},
        {Above120, Pale, 121}};
    // The tables are static, so the returned span stays valid after the call.
    static constexpr Choice ItemQualities[] = {
        {AnyQuality},        {WhiteQuality, White},   {GreenQuality, Green},
        {BlueQuality, Blue}, {PurpleQuality, Purple}, {GoldQuality, Yellow},
        {RedQuality, Red}};
    if (kind == Levels) return LevelRanges;
    return ItemQualities;
}

AuctionDropDownList* AuctionDropDownList::create(Kind kind, int chosen)
{
    return created(new AuctionDropDownList, kind, chosen);
}

bool AuctionDropDownList::init(Kind kind, int chosen)
{
    constexpr float Width = 178;
    constexpr char Frame[] = "Auction/BoxFrame1.png";
    m_chosen = chosen;
    m_rowHeight = pictureSize(Frame, {90, 40}).height;
    const float height = m_rowHeight * choicesOf(kind).size();
    if (!GameWindow::init({Width, height})) return false;

    putBox(this, {0, 0, Width, height}, Frame);
    // Begins half a row above the top, as y is lowered before use: six rows of 40 give 240, and
    // the first text stands at 260 - 40 = 220.
    float y = height + m_rowHeight / 2;
    for (const Choice& choice : choicesOf(kind))
        put(this, label(text(choice.text), 18, choice.color)).at(Width / 2, y -= m_rowHeight);
    putPicture(this, "Auction/chosseBox.png").at(0, height - (chosen + 1) * m_rowHeight);
    return true;
}

bool AuctionDropDownList::touchBegan(Touch* touch)
{
    if (touch->isOn(this))
    {
        const float height = getContentSize().height;
        // Measured from the top. The limit of height - 1 keeps the bottom edge in the last row:
        // 239 / 40 gives 5, where 240 / 40 would give 6.
        m_chosen =
            int(std::clamp(height - toNodeSpace(touch->getLocation()).y, 0.0f, height - 1) / m_rowHeight);
        notify(AuctionNotice::Chosen, m_chosen);
    }
    notify(AuctionNotice::ChoiceClosed, m_chosen);
    close();
    return true;
}
