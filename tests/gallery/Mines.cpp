/*
 * Shows the names of the five kinds of mine in their colours, and below them the countdowns of the
 * player's own mine. A message made by hand is sent round as a notice, as if it had arrived, and
 * the text is then written anew at each mining step.
 */
#include "common/Notices.h"
#include "common/Texts.h"
#include "net/MessageIds.h"
#include "tests/Packets.h"
#include "tests/gallery/Gallery.h"
#include "ui/Mining/CMiningUI.h"
#include "ui/Mining/MyMine.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// What the messages of the earlier mining mode leave behind.
class Countdowns : public Node
{
public:
    bool init() override
    {
        m_text = put(this, label("", 22));
        listen(MyMineNotice::MiningStep, &Countdowns::show);
        CReadNetData timers = packetOf(MessageId::MineTimers, typed(2, 4, 0.0, 5000.0, 3000.0, 7));
        notify(UiNotice::MineTimers, 0, timers);
        // Fills the text at once, as the next step may be a while away.
        show();
        return true;
    }

private:
    void show()
    {
        // The casts cut off fractions, so 2.9 s reads as 2. They are also needed because %d takes
        // an int.
        m_text->setText(formatText(
            "%d mines left, %d s of digging, %d s until he helps", m_mine.minesLeft, int(m_mine.miningTime),
            int(m_mine.helpWait)));
    }

    MyMine m_mine;
    Label* m_text = nullptr;
};

GalleryPage mines("mines", [](Node* page) {
    for (int kind = 1; kind <= 5; ++kind)
        put(page, label(CMiningUI::getMineName(kind), 25, CMiningUI::getMineColor(kind))).at(160 * kind, 400);
    put(page, created(new Countdowns)).at(480, 260);
});
}
