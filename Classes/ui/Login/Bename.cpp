/*
 * Gives a new character its name or renames the hero, with a name typed or taken from the server's
 * offers. The two entry functions ask for names and set m_bNaming, and the dialog opens only when
 * onOfferedNames gets the answer. From then on m_bNaming decides whether there is a cancel button
 * and which request is sent. OK leads over a confirming box to that request, and the name in the
 * server's reply is the one stored. After a rename the dialog closes by itself; after a new name
 * it waits for others to close it.
 */
#include "ui/Login/Bename.h"

#include "engine/widgets/Menu.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/scene/SceneNotices.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Login/RoleScreens.h"
#include "ui/Login/RoleTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/InputTextField.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int Touches = -20;   // behind menus: the creation's back button still answers
constexpr int ZOrder = 1000;

void askForNames(int waitSeconds)
{
    askWithin(waitSeconds, MessageId::RandomNames, player().sex);
}

std::vector<std::string> readNames(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    int count = 0;
    body.read(count);
    std::vector<std::string> names;
    // Ends at the announced count or at the first failed read, whichever comes first: a count of
    // 20 with 12 readable names gives 12. The size is compared as a signed number, so a negative
    // count gives none.
    for (std::string name; std::ssize(names) < count && body.read(name);) names.push_back(name);
    return names;
}

void takeAcceptedName(const CReadNetData& packet)
{
    World* world = World::getInstance();
    // The name comes from the reply and not from the field, so the player bears what the server
    // accepted.
    packet.read(player().nickName);
    world->m_bNaming = false;
}

MenuItem* createButton(const char* normal, const char* selected, MenuItem::Click click)
{
    Sprite* pressed = Sprite::create(selected);
    return MenuItem::create(lookAtRest({Sprite::create(normal), pressed}), pressed, std::move(click));
}
}

void nameNewRole()
{
    World::getInstance()->m_bNaming = false;   // a rename may have ended with the connection
    askForNames(30);
}

void createPlayerNameEx(int itemId)
{
    askForNames(10);
    // Static, because the dialog that will send it does not exist until the names arrive.
    Bename::m_nItemID = itemId;
    World::getInstance()->m_bNaming = true;
}

void Bename::onOfferedNames(const CReadNetData& packet)
{
    Node* scene = World::getInstance()->getScene();
    const Map* map = Map::getRunningInstance();
    if (!scene || (map && map->isBattleMode())) return;
    const std::vector<std::string> names = readNames(packet);
    if (auto* dialog = dynamic_cast<Bename*>(scene->getChildByTag(Tag)))
    {
        // The new list starts at index 0 and is then moved on by one, so of ten names the second
        // is offered, and of a single name that one again.
        dialog->setNameVec(names);
        dialog->randomNameLogic();
    }
    else
        put(scene, create(names)).z(ZOrder).tag(Tag);
}

void Bename::close()
{
    if (Node* scene = World::getInstance()->getScene()) scene->removeChildByTag(Tag);
}

Bename* Bename::create(const std::vector<std::string>& names)
{
    return created(new Bename, names);
}

bool Bename::init(const std::vector<std::string>& names)
{
    if (!Layer::init()) return false;
    // The order matters: putInput shows the offered name as its placeholder, and putButtons places
    // the dice beside the field.
    setNameVec(names);
    takeTouches(Touches);

    const Rect frame = getNodeRect(put(this, orRoom(Sprite::create("beNameBG.png"), {680, 300})).center());
    putInput({frame.middle().x - 180, frame.middle().y + 10});
    putButtons(frame);

    listen(NetNotice::SetNickname, &Bename::_onNickSuccess);
    listen(NetNotice::RenameRole, &Bename::_onModifyNameSuccess);
    return true;
}

void Bename::putInput(Point place)
{
    m_pInput = put(this, InputTextField::textFieldWithPlaceHolder(getOfferedName(), "Arial", 30))
                   .at(place)
                   .color(Olive);
    m_pInput->setInputLimitSize({300, 45});
    m_pInput->setLimitNum(InputTextField::PlayerName);
    m_pInput->setDefaultRect({place.x, place.y - 30, 300, 50});
    m_pInput->setNotificationRiseUpNode(this);
}

void Bename::putButtons(const Rect& frame)
{
    Menu* menu = RoleScreen::putMenu(this);
    // One number serves as the anchor and as the share of the frame's width. In a frame 680 wide,
    // a button 100 wide at 0.25 starts 170 - 25 = 145 from the frame's left edge.
    auto putBelow = [&](MenuItem* button, float across) {
        put(menu, button).anchor(across, 0).at(frame.x + frame.width * across, frame.y + 10);
    };
    MenuItem* ok =
        createButton("normalbenameOK.png", "selectedbenameOK.png", {this, &Bename::OKCallBackFunc});
    // A rename has OK alone in the middle; a new name has OK at a quarter and cancel at three
    // quarters of the width.
    const bool renames = World::getInstance()->m_bNaming;
    putBelow(ok, renames ? 0.5f : 0.25f);
    if (!renames)
        putBelow(
            createButton(
                "normalbenameCancel.png", "selectedbenameCancel.png", {this, &Bename::CancelCallBackFunc}),
            0.75f);
    put(menu, createButton("normalShaizi.png", "selectedShaizi.png", {this, &Bename::onRandomName}))
        .anchor(0, 0)
        .at(frame.x + 552, m_pInput->getPositionY() - 12);

    put(this, label(text(RoleText::NameHint), 22, Olive))
        .anchor(0.5f, 0)
        .at(frame.middle().x, getNodeRect(ok).top() + 20);
}

void Bename::setNameVec(const std::vector<std::string>& names)
{
    m_vecNames = names;
    m_nIndex = 0;
}

void Bename::randomNameLogic()
{
    if (m_vecNames.empty()) return;
    // Wraps round after the last name; the check above keeps the division from having a zero
    // divisor.
    m_nIndex = (m_nIndex + 1) % m_vecNames.size();
    m_pInput->setPlaceholder(getOfferedName());   // which OK takes when the field is empty
}

std::string Bename::getOfferedName() const
{
    return m_vecNames.empty() ? "" : m_vecNames[m_nIndex];
}

void Bename::onRandomName()
{
    // On the last name of the list, index 9 of ten, a new list is asked for. The field keeps its
    // text then, as the answer changes only the placeholder.
    if (m_nIndex + 1 == m_vecNames.size()) return askForNames(10);
    randomNameLogic();
    m_pInput->clearContent();
    m_pInput->insertString(getOfferedName());
}

void Bename::OKCallBackFunc()
{
    std::string name = m_pInput->getTextContent();
    // An empty field stands for the offered name that its placeholder shows, so the warning comes
    // only if there is no such name either.
    if (name.empty()) name = getOfferedName();
    if (name.empty()) return ShowMsgBox(text(RoleText::NameEmpty), text(Text::Warning), MsgBox::Ok);
    cofirmName(name);
}

void Bename::cofirmName(const std::string& name)
{
    Node* line = Node::create();   // with the name in the middle of the box
    Label* shown = label(name, 25, {20, 240, 20});
    const float half = shown->getContentSize().width / 2;
    Label* before = put(line, label(text(RoleText::BeforeName), 25)).anchor(1, 0).at(-half, 0);
    put(line, shown).anchor(0, 0).at(3 - half, 0);
    Label* after = put(line, label(text(RoleText::AfterName), 25)).anchor(0, 0).at(6 + half, 0);
    // The name's middle is the origin, so the longer of the two sides decides whether the line
    // fits. If it reaches 350, the scale is 280 / 350 = 0.8; if it reaches 200, the line keeps its
    // full size.
    const float side = std::max(-before->boundingBox().x, after->boundingBox().right());
    line->setScale(std::min(1.0f, 280 / side));
    // The name is captured by value, because the box answers long after this method has returned.
    ShowMsgBox(line, "", MsgBox::OkCancel, {.ok = {this, [this, name] { createNickName(name); }}});
}

void Bename::createNickName(const std::string& name)
{
    if (World::getInstance()->m_bNaming)
        ask(MessageId::RenameRole, name, m_nItemID);
    else
        ask(MessageId::SetNickname, name);
}

// The dialog stays: the creation may still refuse the name.
void Bename::_onNickSuccess(const CReadNetData& packet)
{
    // Stored before the notice goes out, so that its listeners already find the new name in the
    // player's record.
    takeAcceptedName(packet);
    notify(RoleNotice::NameAccepted);
}

void Bename::_onModifyNameSuccess(const CReadNetData& packet)
{
    showNotice(text(RoleText::Renamed));
    takeAcceptedName(packet);
    notify(SceneNotice::HeroRenamed);
    // Deferred, because removing the dialog here would take it away in the middle of its own
    // handler.
    scheduleOnce(&Bename::onClose, 0);
}
