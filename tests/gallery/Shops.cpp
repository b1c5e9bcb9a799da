/*
 * Logs a customer in at a local sample server and offers buttons for shops and VIP windows. Once
 * logged in, Customer asks for its VIP state, and the buttons are added at the notice VipChanged.
 * The pay list takes two steps: its button sends a request, and the window opens at the notice
 * PayList. Player, friends and tables are shared by the whole game and are prepared before the
 * login.
 */
#include "common/Notices.h"
#include "common/Texts.h"
#include "game/Effect/EffectFactory.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/StoreTable.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/vip/VIPMediator.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/Timer.h"
#include "sample/server/GameServer.h"
#include "sample/world/Hero.h"
#include "tests/gallery/Gallery.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Friends/Friend.h"
#include "ui/Pay/PayListView.h"
#include "ui/Pay/PayMediator.h"
#include "ui/Store/ArenaShopSelect.h"
#include "ui/Store/StoreKinds.h"
#include "ui/Vip/VIPController.h"
#include "ui/Vip/VIPView.h"
#include "ui/Vip/VipLvlUp.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/lists/Column.h"

namespace
{
// The shops that the game has no way into, or only from other features, for a customer of the sample server.
class Customer : public Node
{
public:
    ~Customer() override
    {
        // The friends live in a singleton that outlasts this page, so those added in init are
        // taken out again.
        Friend::getInstance()->clearFriendList();
        NetMediator::getInstance()->deleteClient();
    }

    bool init() override
    {
        if (text(Text::Traffic).empty()) Multilanguage::getInstance()->loadStrings();
        if (World::getBaseEquipMap().size() == 0) parseTables();
        EffectFactory::GetInstance()->Init();
        // The results are not used: the calls are there to have both mediators in existence before
        // the server's messages arrive.
        VIPMediator::getInstance();
        PayMediator::getInstance();
        player().level = 60;
        player().occupation = 1;
        player().vipConfig = {{5, 5'000, {}}, {6, 8'000, {}}};
        addFriend(2, "Borin", 31);
        addFriend(3, "Selene", 44);

        listen(UiNotice::Login, &Customer::onLogin);
        listen(UiNotice::PayList, &Customer::onPayList);
        listen(UiNotice::VipChanged, &Customer::addButtons);
        sample::account().lastPlayed = sample::Hero::Veteran;   // who has VIP
        NetMediator::getInstance()->newClient();
        Timer::getInstance()->run();
        Msg_Request_Login login;
        login.userName = "customer";
        login.address = "127.0.0.1";
        login.port = m_server.port();
        NetMediator::getInstance()->onGetCharacter(login);
        return true;
    }

private:
    static void addFriend(int id, const char* name, int level)
    {
        PlayerFriend entry;
        entry.friendId = id;
        entry.name = name;
        entry.level = level;
        entry.occupation = 1;
        Friend::getInstance()->push_back(entry);
    }

    void onLogin() { tell(MessageId::VipState); }
    void onPayList() { openInScene(PayListView::create()); }

    // No table has a store of this type.
    static void openPhoneStore()
    {
        constexpr int Id = 501, Cabinet = 101;
        // The record is filled in only if add hands one back; in either case the shop opens with
        // what is stored under 501.
        if (StoreData* store = World::getStoreMap().add(Id))
        {
            *store = *getStoreData(Cabinet);
            // The copy has brought the id of store 101 with it, so the id is set back to the key
            // 501 under which the record is stored.
            store->id = Id;
            store->storeType = StoreKind::Samsung;
        }
        ShowShopWithBackpack(Id);
    }

    static void openTerms()
    {
        VIPController* panel = VIPController::create(true);
        put(windowScene(), panel)->tabToLvlIntro();
        panel->getView()->openPurchaseSection();
    }

    void addButtons()
    {
        // VipChanged can come more than once, but the buttons are wanted once. This works because
        // the column is the only child ever put here, while the windows open in the scene; another
        // child added earlier would keep the buttons away.
        if (getChildrenCount() > 0) return;
        // Plain function pointers, so the lambdas in this list cannot capture anything.
        const std::pair<const char*, void (*)()> shops[] = {
            {"Pay list", [] { PayMediator::getInstance()->__requestPayList(); }},
            {"Phone store", openPhoneStore},
            {"Arena", showArenaShopSelect},
            {"New level", [] { openInScene(VipLvlUp::create()); }},
            {"Terms", openTerms}};
        Column* buttons = put(this, Column::create(20)).at(40, 40);
        for (auto [name, open] : shops) buttons->append(textButton(name, {this, open}));
    }

    GameServer m_server;
};

GalleryPage shops("shops", [](Node* page) { put(page, created(new Customer)); });
}
