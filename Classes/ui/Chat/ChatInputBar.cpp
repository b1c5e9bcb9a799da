/*
 * Builds the bar for typing a line and runs what opens around it: the list of channels, the faces
 * and the mini bag. The text stays in the input field until the controller accepts it, while the
 * chosen channel and the items linked in the text are kept in the model. Faces and bag share one
 * drawer, so opening one removes the other, and choosing a face or an item closes it. Places that
 * differ between public and private chat are set in setPrivate, which needs all the parts to
 * exist.
 */
#include "ui/Chat/ChatInputBar.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "ui/Chat/CChatController.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr float RestingY = 47, ActionsX = 653.57f;   // in the panel
constexpr Rect PublicFrame{141.57f, 8, 448, 46};     // of the input
constexpr float FacesHeight = 160, BagHeight = 208;
constexpr int FaceCount = 30, FacesInRow = 10, MostItemLinks = 3, LongestLine = 50;
constexpr int BeforeTheLines = -40;   // the channels drop up over their links

// In the order of ChannelBtn: the index into this table is also the button's value and its tag.
constexpr int ChannelCaptions[] = {
    ChatText::NearbyButton, ChatText::WorldButton, ChatText::TeamButton, ChatText::Army,
    ChatText::HornButton};

bool isOffered(ChannelBtn button)
{
    if (button == ChannelBtn::Legion) return player().armyId != 0;
    return button != ChannelBtn::Team || isOnMap(Map::Room);
}

UIGButton* frameButton(const char* normal, const char* pressed)
{
    return UIGButton::create(Sprite::createWithFrameName(normal), Sprite::createWithFrameName(pressed));
}
}

ChatInputBar* ChatInputBar::create(CChatModel& model)
{
    return created(new ChatInputBar, model);
}

bool ChatInputBar::init(CChatModel& model)
{
    if (!GameWindow::init({}, Beside::Passes)) return false;
    m_model = &model;
    setPositionY(RestingY);
    m_background = putBox(this, {}, "commonBG01.png");
    m_inputFrame = putBox(this, {});
    m_input =
        put(this, InputTextField::textFieldWithPlaceHolder(text(ChatText::InputPlaceholder), "Arial", 25))
            .anchor(0, 0.5f);
    m_input->setLimitNum(LongestLine);
    addChannelButtons();
    addActionButtons();
    // Last, because it places the background, the input, the channels and the actions made above.
    setPrivate(false);
    return true;
}

void ChatInputBar::addChannelButtons()
{
    m_channels = put(this, Node::create()).at(8, 6);
    // The buttons start at 8 and may be 141.57 - 11 = 130.57 wide, so they end at 138.57, just
    // before the input's frame.
    const Size usual = buttonSize(0.65f), size{std::min(usual.width, PublicFrame.x - 11), usual.height};
    for (int index = 0; int caption : ChannelCaptions)
    {
        // The lambda copies the index before tag() raises it, so the click and the tag carry the
        // same number.
        auto click = [this, index] { channelBtnCallBack(ChannelBtn(index)); };
        put(m_channels, textButton(text(caption), {this, click}, {}, size))
            .tag(index++)
            .priority(BeforeTheLines);
    }
}

void ChatInputBar::addActionButtons()
{
    m_actions = put(this, Node::create());
    const Rect face = put(m_actions, frameButton("selectedFaceIcon.png", "normalFaceIcon.png"))
                          .at(0, 4)
                          .click(this, &ChatInputBar::openFaceIconCallBack)
                          ->boundingBox();
    const Rect item = put(m_actions, frameButton("chatBackpack.png", "chatBackpack.png"))
                          .at(face.right() + 10, face.y)
                          .click(this, &ChatInputBar::openMiniBackpackCallBack)
                          ->boundingBox();
    put(m_actions,
        textButton(text(ChatText::Send), {this, &ChatInputBar::sendMsgCallBack}, {}, buttonSize(0.66f)))
        .at(item.right() + 12, face.y + 2);
}

void ChatInputBar::setPrivate(bool isPrivate)
{
    const Size picture = pictureSize("commonBG01.png", {664, 50});
    const Size bar{(isPrivate ? 0.9f : 1.29f) * picture.width, 1.3f * picture.height};
    setPositionX(isPrivate ? 311 : 52);
    setContentSize(bar);
    m_background->setContentSize(bar);
    // Keeps the actions at one place in the panel while the bar moves: they stand at 601.57 in the
    // public bar, which begins at 52, and at 342.57 in the private one, which begins at 311.
    m_actions->setPositionX(ActionsX - getPositionX());

    const Rect frame = isPrivate ? Rect{10, 8, 313, 46} : PublicFrame;
    Placed(m_inputFrame).at(frame.x, frame.y).size(frame.width, frame.height);
    m_input->setPosition(frame.x + 5, frame.middle().y);
    m_input->setInputLimitSize({frame.width - 13, frame.height});
    m_input->setDefaultRect({frame.x + 5, frame.y, frame.width - 3, frame.height});

    m_channels->setVisible(!isPrivate);
    m_isDroppedDown = false;
    showChannelButtons();
}

// Channels

void ChatInputBar::channelBtnCallBack(ChannelBtn button)
{
    // While the list is folded only the current channel can be tapped, which chooses it again and
    // opens the list. A tap in the open list chooses and folds.
    m_model->channelBtnType = button;
    m_isDroppedDown = !m_isDroppedDown;
    showChannelButtons();
}

// The current channel stays in row 0, even if it is no longer offered, and the listed ones stack
// above without gaps. With World current, no army and a map other than the room, Nearby gets row 1
// and Horn row 2.
void ChatInputBar::showChannelButtons()
{
    int row = 0;
    for (int index = 0; index < int(std::size(ChannelCaptions)); ++index)
    {
        const bool isCurrent = ChannelBtn(index) == m_model->channelBtnType;
        const bool isListed = !isCurrent && m_isDroppedDown && isOffered(ChannelBtn(index));
        row += isListed;
        Placed(m_channels->getChildByTag(index))
            .visible(isCurrent || isListed)
            .at(0, isListed ? row * buttonSize().height : 0);
    }
}

void ChatInputBar::sendMsgCallBack()
{
    if (m_input->getTextContent().empty()) return ShowMsgBox(text(ChatText::NothingToSend), "", MsgBox::Ok);
    // A refused line stays in the field with its items, so the player can try again; the two are
    // cleared together because the items belong to that text.
    if (!CChatController::getInstance()->sendMsgToSever(m_input->getWriting())) return;
    m_model->getSendItem().clear();
    m_input->clearContent();
}

// Faces and items

void ChatInputBar::showDrawer(Node* drawer, float height)
{
    // The pointer is weak, so a drawer that has already gone counts as none.
    if (m_drawer) m_drawer->removeFromParent();
    m_drawer = drawer;
    // The drawer becomes a sibling just below the bar, so the bar must be in its panel by now.
    put(getParent(), drawer).z(getZOrder() - 1);
    m_showsFaces = false;
    // The bar rests at 47 and rises by the drawer's height, to 207 over the faces and 255 over the
    // bag.
    setPositionY(RestingY + (drawer ? height : 0));
    m_input->setCannTouch(!drawer);
}

void ChatInputBar::openFaceIconCallBack()
{
    // Read before showDrawer, which resets m_showsFaces; the new value is set after it for the
    // same reason.
    const bool opens = !m_showsFaces;
    showDrawer(opens ? createFaces() : nullptr, FacesHeight);
    m_showsFaces = opens;
}

Node* ChatInputBar::createFaces()
{
    Node* faces = created(new GameWindow, Size{getScreenWidth(), FacesHeight}, Beside::Passes);
    putSheetPicture(faces, "ExpressionBG.jpg");
    // Faces count from 1 and places from 0: index 12 is 13.png in column 2 of row 1, and puts
    // "/13" into the text. A missing picture leaves its place empty.
    for (int index = 0; index < FaceCount; ++index)
    {
        Sprite* picture = Sprite::create(formatText("%02d.png", index + 1));
        if (!picture) continue;
        const auto [width, height] = picture->getContentSize();
        // An empty node larger than the picture widens what a finger can hit. Between pictures of
        // equal size 25 remain free across and 5 upwards, so neighbours don't overlap.
        Node* reach = Node::create();
        reach->setContentSize({width + 35, height + 20});
        put(reach, picture).center();
        put(faces, UIGButton::create(reach))
            .anchor(0.5f, 0.5f)
            .at((width + 60) * (index % FacesInRow) + 50 + width / 2,
                (height + 25) * (index / FacesInRow) + 26 + height / 2)
            .click(this, [=, this] { selectFaceIconCallBack(index + 1); });
    }
    return faces;
}

void ChatInputBar::selectFaceIconCallBack(int face)
{
    m_input->insertString(formatText("/%02d", face));
    showDrawer(nullptr, 0);
}

void ChatInputBar::openMiniBackpackCallBack()
{
    // A drawer that isn't the faces is the bag, so a second tap closes it, while open faces are
    // replaced by the bag.
    if (m_drawer && !m_showsFaces) return showDrawer(nullptr, 0);
    MiniBackpackView* bag = MiniBackpackView::create(BeforeTheLines);
    bag->setListenter(this);
    showDrawer(bag, BagHeight);
}

void ChatInputBar::onButtonClick(ITEM_ATTRIBUTE* item, Point touch)
{
    if (item) ShowTooltip(touch, item);
}

void ChatInputBar::onButtonDBClick(ITEM_ATTRIBUTE* item)
{
    if (!item) return;
    // Once the player has deleted his text, the items noted for it no longer belong to anything.
    if (m_input->getTextContent().empty()) m_model->getSendItem().clear();
    // With three links in the text a further item is not added, but the bag closes all the same.
    if (m_model->calcItemLinkNum(m_input->getTextContent()) < MostItemLinks)
    {
        const std::string link = "[" + item->name + "]";
        m_input->insertString(link);
        m_model->getSendItem().push_back({link, item->playerItemId});
    }
    showDrawer(nullptr, 0);
}
