/*
 * Runs the wait for an opponent: a countdown with a cancel button, closed by a match, by the
 * player or by the clock. The last two both go through cancel(), which tells the server and sends
 * SearchCancelled, so that AthleticsRoom ends its search; a match merely closes the window.
 */
#include "ui/Athletics/AthleticsMateTime.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/widgets/notices/texttip.h"

AthleticsMateTime* AthleticsMateTime::create()
{
    return created(new AthleticsMateTime);
}

bool AthleticsMateTime::init()
{
    if (!CountdownBox::init(Sprite::create("Athletics/ArenaShopPanel.png"), Seconds)) return false;
    const float middle = getContentSize().width / 2;
    put(this, label(text(ArenaText::Searching), 18, {255, 186, 0})).anchor(0.5f, 0).at(middle, 170);
    put(this, textButton(text(Text::Cancel), {this, &AthleticsMateTime::cancel}, {18}))
        .anchor(0.5f, 0)
        .at(middle, 15);
    listen(UiNotice::ArenaMatched, &AthleticsMateTime::close);
    return true;
}

void AthleticsMateTime::cancel()
{
    close();
    stopArenaSearch();
    notify(ArenaNotice::SearchCancelled);
}

// Goes through cancel() first, so that the server stops looking too.
void AthleticsMateTime::onTimeUp()
{
    cancel();
    ShowTexttip(text(ArenaText::NobodyFound), Red);
}

void stopArenaSearch()
{
    tell(MessageId::StopArenaMatch, player().nickName);
}
