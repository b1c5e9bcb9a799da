/*
 * Logs in to a game server that the page itself owns, and shows the player's figures, worn items
 * and bag. After the login a request to enter the game is sent, and notices then tell of changes.
 * A notice only sets a flag; the next update rebuilds everything shown from the world's current
 * data. Taps on items send requests and change nothing on the page themselves: the result comes
 * back by way of the notices.
 */
#include "common/Notices.h"
#include "common/text/Format.h"
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/NetMediator.h"
#include "net/requests/ItemRequests.h"
#include "sample/server/GameServer.h"
#include "tests/gallery/Gallery.h"

namespace
{
// Enters the sample world and shows what the server says of the player and of what he has.
class PlayerPage : public Layer
{
public:
    // Ends the client that init started. This body runs before the members are destroyed, so the
    // client goes while m_server still exists.
    ~PlayerPage() override { NetMediator::getInstance()->deleteClient(); }

    bool init() override
    {
        if (!Layer::init()) return false;
        put(this, m_shown = Node::create());
        put(this, m_told = Label::create("Waiting for the server", "Arial", 20)).at(480, 30).color(Gold);
        using namespace UiNotice;
        // The page listens before the client starts, so that no notice of the login or of the
        // first data is missed.
        for (auto notice : {Silver, Energy, PlayersShown, BackpackTidied})
            listen(notice, &PlayerPage::onChange);
        for (auto notice : {ItemAdded, ItemGone, ItemModified, BackpackItemAdded, WornItemAdded})
            listen(notice, &PlayerPage::onChange);
        listen(UiNotice::Login, &PlayerPage::onLogin);
        Scheduler::get().scheduleUpdate(this);

        NetMediator::getInstance()->newClient();
        Msg_Request_Login login;
        login.userName = "gallery";
        login.address = "127.0.0.1";
        // The port is asked of the running server instead of being fixed here.
        login.port = m_server.port();
        NetMediator::getInstance()->onGetCharacter(login);
        return true;
    }

    // An item is still there while a notice tells that it goes.
    void update(float) override
    {
        // Reads and clears the flag in one step, so many notices between two updates cost one
        // rebuild. Since it is cleared before show runs, a change reported meanwhile is kept for
        // the next update.
        if (std::exchange(m_changed, false)) show();
    }

private:
    void onChange() { m_changed = true; }
    void onLogin() { tellQuietly(MessageId::EnterGame, char(2), 1); }

    void show()
    {
        // Lines and menus are made anew each time. m_told is a child of the page and not of
        // m_shown, so it stays.
        m_shown->removeAllChildren();
        const std::string lines[] = {
            player().nickName,
            formatText("Level %d", player().level),
            formatText("Gold %d", player().gold),
            formatText("Bound gold %d", player().bindGold),
            formatText("Silver %d", player().silver),
            formatText("Energy %d", player().power)};
        // y is lowered before it is used: the six lines stand at 500 down to 300, level with the
        // items, whose titles are at 540.
        float y = 540;
        for (const std::string& line : lines)
            put(m_shown, Label::create(line, "Arial", 22)).at(40, y -= 40).anchor(0, 0.5f);

        // The lambdas capture nothing, which lets them pass as the plain function pointers that
        // list takes.
        list("Worn", EItemPlace::Worn, 280, [](int id) { ask(MessageId::Unequip, id); });
        list("In the bag", EItemPlace::Bag, 580, [](int id) {
            // The kind of item is looked up at the tap, from the id: equipment is put on, anything
            // else is used.
            if (World::getInstance()->getItemById(id)->itemType == EItemType::Equipment)
                NET_EquipItem(id);
            else
                NET_UseItem(id, 0, 1);
        });
        m_told->setText("Tap an item to put it on, to take it off or to use it");
    }

    void list(const char* title, EItemPlace place, float x, void (*onTap)(int id))
    {
        put(m_shown, Label::create(title, "Arial", 22)).at(x, 540).anchor(0, 0.5f).color(Gold);
        Menu* menu = put(m_shown, Menu::create()).at(0, 0);
        World::Items items;
        World::getInstance()->getItemsByPlace(place, items);
        float y = 540;
        for (const ITEM_ATTRIBUTE* item : items)
        {
            // The buttons keep the id and not the pointer, since the item may be gone from the
            // world by the time of a tap.
            const int id = item->playerItemId;
            y -= 40;
            button(menu, nameOf(*item), [=] { onTap(id); }).at(x, y).anchor(0, 0.5f);
            // Worn items get no sell button; they have to be taken off first.
            if (place == EItemPlace::Bag)
                button(menu, "sell", [=] { NET_SellItem(id); }).at(900, y).color(Gold);
        }
    }
    static std::string nameOf(const ITEM_ATTRIBUTE& item)
    {
        // The equipment table is asked first. An id it does not know is taken for a prop, which
        // must be in the prop table, and gets its number added, as in "x3".
        if (const BaseEquip_Data* equip = getBaseEquipData(item.itemId)) return equip->name;
        return formatText("%s x%d", getBasePropData(item.itemId)->name, item.itemNumber);
    }
    Placed<MenuItem> button(Menu* menu, const std::string& text, std::function<void()> onTap)
    {
        return put(menu, MenuItem::create(Label::create(text, "Arial", 22), nullptr, {this, onTap}));
    }

    GameServer m_server;
    Node* m_shown = nullptr;
    Label* m_told = nullptr;
    bool m_changed = false;
};

GalleryPage player("the player", [](Node* page) { put(page, created(new PlayerPage)); });
}
