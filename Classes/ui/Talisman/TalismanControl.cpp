/*
 * Stands between the network and the talisman screen. init puts up the view, with exit as its way
 * out, and listens for replies and refusals. A reply is passed on as the notice that fits its
 * message id; a refusal code is looked up in a table and shown as a text, except that a lack of
 * silver opens a tip of its own.
 */
#include "ui/Talisman/TalismanControl.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Talisman/TalismanMainView.h"
#include "ui/Talisman/TalismanTexts.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr Refusal NeedsSilver{MessageId::EvolveTalisman, 3};
// A reason number has a meaning only together with its message: 1 is a talisman that does not
// exist when evolving, but one that is not owned when using it.
constexpr RefusalText Refusals[] = {
    {{MessageId::EvolveTalisman, 1}, TalismanText::NoSuchTalisman},
    {{MessageId::EvolveTalisman, 2}, TalismanText::CannotEvolve},
    {NeedsSilver, TalismanText::NeedsSilver},
    {{MessageId::EvolveTalisman, 4}, TalismanText::NeedsStarStones},
    {{MessageId::BreakTalisman, 1}, TalismanText::NoSuchTalisman},
    {{MessageId::BreakTalisman, 2}, TalismanText::CannotBreakUp},
    {{MessageId::BreakTalisman, 3}, TalismanText::LacksItems},
    {{MessageId::BreakTalisman, 4}, TalismanText::TooFewItems},
    {{MessageId::UseTalisman, 1}, TalismanText::NotOwned},
    {{MessageId::UseTalisman, 2}, TalismanText::AlreadySo},
};
}

void TalismanControl::showTalismanMainView()
{
    ::open({}, create);
}

TalismanControl* TalismanControl::create()
{
    return created(new TalismanControl);
}

bool TalismanControl::init()
{
    if (!GameWindow::init(getScreenSize())) return false;

    listen(NetNotice::Talisman, &TalismanControl::onTalismanActionResponse);
    listen(NetNotice::TalismanRefused, &TalismanControl::onTalismanErrorInfo);
    put(this, TalismanMainView::create({this, &TalismanControl::exit}));
    return true;
}

void TalismanControl::onTalismanActionResponse(int messageId, const CReadNetData& packet)
{
    // The notice is also sent as an argument, because TalismanMainView hears this one and BrokenUp
    // with the same method and tells them apart by it.
    if (messageId == MessageId::EvolveTalisman)
        notify(TalismanNotice::Evolved, TalismanNotice::Evolved, packet);
    if (messageId == MessageId::BreakTalisman)
        notify(TalismanNotice::BrokenUp, TalismanNotice::BrokenUp, packet);
    // The listener for this one takes the packet alone, so the 0 carries no meaning.
    if (messageId == MessageId::UseTalisman) notify(TalismanNotice::Used, 0, packet);
}

void TalismanControl::onTalismanErrorInfo(int code)
{
    const auto reason = findRefusal(Refusals, code);
    // A code without a row in the table is passed over in silence.
    if (!reason) return;
    if (code == NeedsSilver)
        NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, *reason);
    else
        ShowTexttip(*reason, Red);
}
