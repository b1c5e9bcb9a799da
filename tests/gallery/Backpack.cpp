/*
 * Runs a game server inside the page and logs in to it through the real network client, so the bag
 * holds items that came over the wire. The login notice triggers entry into the world, and the
 * frame update waits for the items before it builds the view and the buttons.
 */
#include "common/Notices.h"
#include "game/items/ItemAttribute.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "sample/server/GameServer.h"
#include "sample/world/Hero.h"
#include "tests/gallery/Gallery.h"
#include "ui/Backpack/BackpackView.h"
#include "ui/Backpack/MiniBackpackView.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
// The veteran's bag as the character panel has it, the chat's mini bag, and the blacksmith's previews.
class BagPage : public Layer, public IMiniBackpackViewListener
{
public:
    // The client goes here, while the server, a member, is still alive; members are destroyed only
    // after this body.
    ~BagPage() override { NetMediator::getInstance()->deleteClient(); }

    bool init() override
    {
        if (!Layer::init()) return false;
        // Listening starts before the connection is opened, so the login notice cannot be missed.
        listen(UiNotice::Login, &BagPage::onLogin);
        scheduleUpdate();
        NetMediator::getInstance()->newClient();
        Msg_Request_Login login;
        login.userName = "gallery";
        login.address = "127.0.0.1";
        login.port = m_server.port();
        NetMediator::getInstance()->onGetCharacter(login);
        return true;
    }

    void update(float) override
    {
        // Entering is only a request, and the items come later, so this checks every frame until
        // one with inlays is there. It then stops updating, or the widgets would be added again
        // and again.
        if (!m_entered || !findHeirloom()) return;
        unscheduleUpdate();
        put(this, BackpackView::create(BackpackView::InCharacterPanel)).at(498, 40);
        addButton("Mini bag", 480, [this] { showMiniBag(); });
        addButton("Stronger", 400, [] { ShowStrongEffectTooltip({}, findHeirloom(), TakeOut, {}, 4); });
        addButton("Inherited", 320, [] {
            // A copy, so that resizing its list leaves the hero's own item as it is.
            ITEM_ATTRIBUTE source = *findHeirloom();
            source.playerEquipProp.vicePropertyList.resize(2);
            ShowInheritEffectTooltip({}, findHeirloom(), TakeOut, {}, 8, &source, true);
        });
        addButton("Refused", 240, [] { ShowInheritErrorTooltip({}, findHeirloom(), TakeOut); });
        addButton("Money", 160, [] { ShowTooltipByItemId({}, 2990001, TOOLTIP_NOTIFY_NONE, {}, 250); });
    }

    void onButtonClick(ITEM_ATTRIBUTE* item, Point touch) override { ShowTooltip(touch, item); }
    void onButtonDBClick(ITEM_ATTRIBUTE*) override { m_miniBag->removeFromParent(); }

private:
    static constexpr TOOLTIP_NOTIFY_TYPE TakeOut = TOOLTIP_NOTIFY_TAKE_OUT;

    // Gives the first item with inlays, or null. The map keeps ownership, so callers look it up
    // anew at each click and do not store the pointer.
    static ITEM_ATTRIBUTE* findHeirloom()
    {
        for (const auto& [id, item] : World::getInstance()->getPlayerItemsMap())
            if (!item->playerEquipProp.inlayPropertyList.empty()) return item.get();
        return nullptr;
    }

    void onLogin()
    {
        // The exchange lets the request go out once, even if the notice comes again.
        if (!std::exchange(m_entered, true))
            tellQuietly(MessageId::EnterGame, char(2), int(sample::Hero::Veteran));
    }

    void addButton(const char* caption, float y, std::function<void()> click)
    {
        put(this, textButton(caption, {this, click})).at(100, y);
    }

    void showMiniBag()
    {
        // The weak pointer empties once the removed bag is gone, so the button opens one bag at a
        // time but can open it again.
        if (m_miniBag) return;
        MiniBackpackView* bag = put(this, MiniBackpackView::create(-15)).z(2);
        bag->setListenter(this);
        m_miniBag = bag;
    }

    GameServer m_server;
    bool m_entered = false;
    WeakPtr<Node> m_miniBag;
};

GalleryPage bag("bag", [](Node* page) { put(page, created(new BagPage)); });
}
