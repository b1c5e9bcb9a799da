/*
 * Fills a settings page with the sound, the number of other players shown and the ways out of the
 * world. A change is written to the world's SystemSetData first and applied afterwards, since the
 * helpers read it from there. leaveWorld runs when the server list opens or when a role list has
 * been accepted; stayInWorld takes it back if the server list is closed.
 */
#include "ui/SystemSet/SystemSetSystem.h"

#include "common/Notices.h"
#include "common/platform/GamePlatform.h"
#include "engine/audio/Audio.h"
#include "engine/widgets/Slider.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/LoginRequestData.h"
#include "game/scene/Map.h"
#include "game/world/Music.h"
#include "game/world/SystemSetData.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Chat/CChatController.h"
#include "ui/Login/GameLogin.h"
#include "ui/Login/SelectServer.h"
#include "ui/SystemSet/SoundSwitch.h"
#include "ui/SystemSet/SystemSetTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/RefusalText.h"

namespace
{
constexpr int LoginMusic = 0;
constexpr int LoginByAccount = 1;   // the other kinds go by the user's name
constexpr Color3 ChoiceColor{127, 118, 94};

World& world()
{
    return *World::getInstance();
}

SystemSetData& settings()
{
    return world().getSystemSetData();
}

void playMapMusic()
{
    // Without a running map no new music is started.
    if (const Map* map = Map::getRunningInstance())
        world().getMusic()->playBackgroundMusic(map->GetMapID(), false, false);
}

// Brings the music into line with the settings. It runs at each step of a slider, so a tune that
// is already playing is left alone rather than begun again. The stored volume goes from 0 to 100,
// the one for the music from 0 to 1: 45 becomes 0.45.
void applySound()
{
    Music* music = world().getMusic();
    if (settings().soundOff)
    {
        music->stopBackgroundMusic();
        music->stopUIMusic(0);
    }
    else if (!Audio::get().isBackgroundMusicPlaying())
        playMapMusic();
    music->setBackgroundMusicVolume(settings().musicVolume / 100.0f);
}

void switchSound(bool off)
{
    settings().soundOff = off;
    settings().save();
    applySound();
}

void leaveWorld()
{
    world().m_bInGame = false;
    tutorial().ReciveMsg(ConditionType_Enum::WorldEnteredOrLeft);
    world().getMusic()->playBackgroundMusic(LoginMusic, false, false);
}

void stayInWorld()
{
    world().m_bInGame = true;
    playMapMusic();
}

void logOut()
{
    GamePlatform::GamePlatformLogout(nullptr);
}

// Only asks: the world is left later, when the answer reaches onGetCharacterInfoEx and is no
// refusal.
void askForCharacters()
{
    GamePlatform::OutGame();
    const loginRequestData& login = world().getLoginRequestData();
    tellQuietly(
        MessageId::RoleList, login.loginType == LoginByAccount ? login.account : login.loginUserName,
        login.loginType);
    LoadingManager::Instance()->Enter(nullptr, MessageId::RoleList, 10);
}

void openServerList()
{
    SelectServer* list = put(windowScene(), SelectServer::create(true));
    // Without a list there would be nothing to close and so no way back through stayInWorld; the
    // world is therefore left only after this check.
    if (!list) return;
    list->setCloseHandler({list, [] { stayInWorld(); }});
    leaveWorld();
}
}

SystemSetSystem* SystemSetSystem::create()
{
    return created(new SystemSetSystem);
}

bool SystemSetSystem::init()
{
    if (!SystemSetPage::init()) return false;
    addSound();
    addPlayersShown();
    addAccount();
    listen(UiNotice::RoleList, &SystemSetSystem::onGetCharacterInfoEx);
    return true;
}

// Sound

void SystemSetSystem::addSound()
{
    const Rect heading = addSection(Upper, SettingsText::Sound, 20);
    SoundSwitch* onOff = put(this, SoundSwitch::create(settings().soundOff))
                             .anchor(1, 1)
                             .at(PageSize.width - 50, heading.y - 20);
    // isOff() already gives the new side, as SoundSwitch changes it before it reports.
    if (onOff) onOff->onValueChanged({this, [onOff] { switchSound(onOff->isOff()); }});

    auto addCaption = [&](int caption, float top) {
        return put(this, label(text(caption), 20, ChoiceColor))
            .anchor(0, 1)
            .at(heading.x, top)
            ->boundingBox();
    };
    const Rect music = addCaption(SettingsText::MusicVolume, heading.y - 15);
    const Rect sounds = addCaption(SettingsText::SoundVolume, music.y - 20);
    // Both sliders start 20 beyond the wider caption, so their left ends line up.
    const float x = std::floor(std::max(music.right(), sounds.right())) + 20;
    addSlider({x, music.middle().y}, &SystemSetData::musicVolume);
    addSlider({x, sounds.middle().y}, &SystemSetData::soundVolume);
}

void SystemSetSystem::addSlider(Point place, int32_t SystemSetData::*volume)
{
    // Makes a new sprite at each call, since the slider takes two and a node can have just one
    // parent.
    const auto track = [] { return orRoom(Sprite::create("SystemSet/systemSetSlideBox.png"), {300, 16}); };
    Slider* slider =
        Slider::create(track(), track(), orRoom(Sprite::create("SystemSet/systemSetSlideButtonUp.png")));
    put(this, slider).anchor(0, 0.5f).at(place);
    slider->setRange(0, 100);
    // Set before the handler is attached, so that building the page doesn't run applySound.
    slider->setValue(settings().*volume);
    const auto hear = [slider, volume] {
        settings().*volume = int(slider->getValue());
        applySound();
    };
    slider->onValueChanged({this, hear});
    slider->onLetGo({this, [] { settings().save(); }});   // at each step the thumb would wait for the disk
}

// The other players in a town

void SystemSetSystem::addPlayersShown()
{
    // The place in this list is the mode that is stored and sent to the server, so the order must
    // not change.
    constexpr int Captions[] = {
        SettingsText::ManyPlayers, SettingsText::FewerPlayers, SettingsText::NoPlayers};
    addSection(Middle, SettingsText::PlayersShown, 20);
    float x = Middle.x + Middle.width / 8 + 20;
    for (int mode = 0; mode < std::ssize(Captions); ++mode)
    {
        const Rect caption = put(this, label(text(Captions[mode]), 20, ChoiceColor))
                                 .anchor(0, 0)
                                 .at(x, Middle.y + 50)
                                 ->boundingBox();
        addChoice(mode, {x, caption.middle().y});
        x = caption.right() + Middle.width / 4;
    }
    // Comes after the loop, as it marks only the dots that are already in m_dots.
    markPlayersShown();
}

// The ring ends at `place`, but takes the touches on the caption behind it, too.
void SystemSetSystem::addChoice(int mode, Point place)
{
    Node* ring = put(this, orRoom(Sprite::create("RadioButton.png"), {40, 41})).anchor(1, 0.5f).at(place);
    m_dots[mode] = put(ring, Sprite::create("RadioButtonPoint.png")).center();

    const auto [width, height] = ring->getContentSize();
    // Acts on the press, not on the release. A ring of 40 by 41 gets a button of 100 by 61.
    put(ring, UIGButton::create(Placed(Node::create()).size(width + 60, height + 20)))
        ->setEventHandler(ButtonDown, this, [this, mode] { choosePlayersShown(mode); });
}

void SystemSetSystem::markPlayersShown()
{
    // A stored mode other than 0, 1 or 2 shows no dot at all.
    for (const auto& [mode, dot] : m_dots) Placed(dot).visible(mode == settings().playersShown);
}

void SystemSetSystem::choosePlayersShown(int mode)
{
    // Stored first, because markPlayersShown reads it and those who hear the notice may do so too.
    settings().playersShown = mode;
    markPlayersShown();
    notify(UiNotice::PlayersShown);
    tell(MessageId::SetPlayersShown, mode);
}

// The account

void SystemSetSystem::addAccount()
{
    constexpr std::pair<int, void (*)()> Ways[] = {
        {SettingsText::BackToLogin, logOut},
        {SettingsText::ChangeCharacter, askForCharacters},
        {SettingsText::ServerList, openServerList}};

    addSection(Lower, SettingsText::Account, 22);
    // The three buttons share 596, so each gets at most about 198.7, and at least 5 stays free at
    // either side of the row.
    const float width = std::min(buttonSize().width, (Lower.width - 10) / std::size(Ways));
    float x = Lower.x + 5;
    for (const auto& [caption, go] : Ways)
    {
        // The function pointer is copied into the handler, since Ways ends with this method.
        put(this, textButton(text(caption), {this, [go = go] { go(); }}, {}, {width, 0})).at(x, Lower.y + 30);
        x += width;
    }
}

void SystemSetSystem::onGetCharacterInfoEx(int error, const CReadNetData& packet)
{
    constexpr RefusalText refusals[] = {
        {{MessageId::RoleList, 1}, SettingsText::NoCharacters},
        {{MessageId::RoleList, 2}, SettingsText::AccountUnknown},
        {{MessageId::RoleList, 3}, SettingsText::ChangeRefused}};
    // A refusal listed above ends here with a message, and the player stays in the world. Any
    // other result goes on to the roles, and showRoles gets the error together with the packet.
    if (const auto reason = findRefusal(refusals, error))
        return ShowMsgBox(*reason, text(Text::Attention), MsgBox::Ok);

    NetMediator::getInstance()->stopBuyEneryCountDown();
    forgetChatMailAndFriends();
    showRoles(error, packet);
    leaveWorld();
}
