/*
 * Draws one bar from a green part for the progress made and a red part for what the chosen stones
 * add. The caller passes in all values; only m_full is kept, for the panel to ask about later.
 */
#include "ui/BlacksmithShop/popups/StrongProgress.h"

#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

namespace
{
constexpr int Full = 10000;
}

StrongProgress* StrongProgress::create()
{
    return created(new StrongProgress);
}

bool StrongProgress::init()
{
    constexpr Size Bar{360, 22};
    Sprite* frame = orRoom(Sprite::create("BlacksmithShop/ProgressContainer.png"), {380, 32});
    setContentSize(frame->getContentSize());
    put(this, frame).anchor(0, 0).z(1);
    m_green = putPicture(this, "BlacksmithShop/ProgressGreen.png", Bar).anchor(0, 0.5f).at(10, 16);
    m_red = putPicture(this, "BlacksmithShop/ProgressRed.png", Bar).anchor(0, 0.5f);
    m_percent = put(this, outlined("", 16, Orange)).at(getContentSize().width / 2, 16).z(2);
    clearProgress();
    return true;
}

void StrongProgress::clearProgress()
{
    m_full = false;
    setShown(false);
}

void StrongProgress::setShown(bool shown)
{
    for (Node* part : {m_green, m_red, static_cast<Node*>(m_percent)}) Placed(part).visible(shown);
}

void StrongProgress::refereshProgressByCalc(int worth, int progress, int stones)
{
    // Sorting out a worth of 0 here also keeps the division below from failing.
    if (worth <= 0 || stones < 0 || stones > worth) return clearProgress();
    progress = std::clamp(progress, 0, Full);
    // With a progress of 2500, a worth of 8 and 3 stones, 3750 is added, giving 6250 or "62.50%".
    // The product is taken in 64 bits because many stones times 10000 can exceed an int.
    const int total = std::min(progress + int(int64_t(stones) * Full / worth), Full);
    m_full = total == Full;
    m_percent->setText(m_full ? "100%" : formatText("%d.%02d%%", total / 100, total % 100));
    setShown(true);
    m_green->setScaleX(float(progress) / Full);
    m_red->setScaleX(float(total - progress) / Full);
    // Red begins where green ends.
    m_red->setPosition(m_green->getPosition() + Point{m_green->getContentSize().width * progress / Full, 0});
}

int StrongProgress::getRemainToPercent100(int worth, int progress, int stones)
{
    if (progress < 0 || progress >= Full) return 0;
    // A worth of 10 at 2500 with 3 stones in leaves 7.5 - 3 = 4.5, so 4.
    return int(float(worth) * (float(Full - progress) / Full) - float(stones));
}
