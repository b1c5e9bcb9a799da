/*
 * Fetches ranking boards and keeps model and view in step with the replies. It asks for the level
 * board first; that reply creates the view, and only then is the wanted board asked for. Later
 * replies go into the model and reset the same view.
 */
#include "ui/Rank/BillboardController.h"

#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/widgets/notices/LoadingManager.h"

namespace
{
constexpr float BoardWait = 12, Patience = 16;
}

BillboardController* BillboardController::create(BillboardKind wanted)
{
    return created(new BillboardController, wanted);
}

bool BillboardController::init(BillboardKind wanted)
{
    m_wanted = wanted;
    for (const Billboard& board : Billboard::all())
        listen(board.reply, &BillboardController::onReply, &board);
    tutorial().AddUI(this, GuideWindow::Rankings);
    askForBoard(Billboard::of(BillboardKind::Level));
    // Patience outlasts BoardWait by 4, so a first reply that comes after the loading wait has
    // timed out can still open the panel.
    scheduleOnce(&BillboardController::onOverTime, Patience);
    return true;
}

BillboardController::~BillboardController()
{
    notify(ShellNotice::PanelClosed);
}

void BillboardController::askForBoard(const Billboard& board)
{
    // When the level board was wanted, the second request at the opening ends here.
    if (m_model.getIsInit() && m_model.getBoard().kind == board.kind) return;
    tell(board.request);
    const auto onEnd = [this](int error) {
        if (error != LoadingManager::TimedOut) onOverTime();   // a late answer may still come
    };
    LoadingManager::Instance()->Enter({this, onEnd}, board.request, BoardWait);
}

void BillboardController::onReply(const Billboard* board, const CReadNetData& packet)
{
    // The model is read first because the view takes its board from it as soon as it is created.
    m_model.read(*board, packet);
    if (m_view) return m_view->resetView();
    m_view = put(this, BillboardView::createWithModel(m_model, *this));
    if (!m_view) return close();
    askForBoard(Billboard::of(m_wanted));
}

void BillboardController::onOverTime()
{
    // Once a board is held, a failed request leaves it on show.
    if (!m_model.getIsInit()) close();
}

void BillboardController::checkPlayer(const BillboardCell& player)
{
    PlayerActions::viewEquipment(player.name);
}

void BillboardController::addFriend(const BillboardCell& player)
{
    PlayerActions::befriend(player.name);
}

void BillboardController::addArmy(const BillboardCell& army)
{
    ask(MessageId::ApplyToArmy, army.id);
}
