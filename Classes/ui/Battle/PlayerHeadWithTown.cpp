/*
 * Shows the hero's money, energy, level and VIP badge in a town and opens the panels behind its
 * buttons. `init` builds the view, fills it from `player()` and then listens for notices, after
 * which the same update methods run again. Money stands in three counters: `show` stores an amount
 * and sets off a flash, which `__update` plays out at 0.2 s a tick. The counters share one flash
 * colour, set by the latest change that flashes.
 */
#include "ui/Battle/PlayerHeadWithTown.h"

#include "engine/text/Label.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Player.h"
#include "game/guide/Features.h"
#include "game/guide/GuideNotices.h"
#include "game/guide/GuideResultManager.h"
#include "game/vip/VIPMediator.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Battle/BattleTexts.h"
#include "ui/Battle/HeroPortrait.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Energy/VipBuyEnery.h"
#include "ui/Pay/PayNotices.h"
#include "ui/Shell/buffs/BufferIconLayer.h"
#include "ui/Vip/VIPController.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr int CounterSize = 18;
constexpr int LevelUpEffect = 112, RechargeEffect = 180, VipEffect = 181;
constexpr int LevelUpSound = 20021;
constexpr int FlashTicks = 10, DeafTick = 3;   // a change that comes just then ends the flashing
}

PlayerHeadWithTown* PlayerHeadWithTown::create(int touchPriority)
{
    return created(new PlayerHeadWithTown, touchPriority);
}

bool PlayerHeadWithTown::init(int touchPriority)
{
    // Comes before `initView`, which derives the buttons' priority from `getTouchPriority`.
    takeTouches(touchPriority);
    initView();
    onEnergyUpdate();
    onSilverUpdate();
    onBindGoldUpdate();
    onGoldUpdate();
    setLevel(player().level);
    onVIPUpdate();

    schedule(&PlayerHeadWithTown::__update, 0.2f);
    listen(UiNotice::Gold, &PlayerHeadWithTown::onGoldUpdate);
    listen(UiNotice::Silver, &PlayerHeadWithTown::onSilverUpdate);
    listen(UiNotice::BoundGold, &PlayerHeadWithTown::onBindGoldUpdate);
    listen(NetNotice::Level, &PlayerHeadWithTown::onLevelUpdate);
    listen(UiNotice::Energy, &PlayerHeadWithTown::onEnergyUpdate);
    listen(UiNotice::VipState, &PlayerHeadWithTown::onVIPUpdate);
    listen(GuideNotice::EnergyButtonOpened, &PlayerHeadWithTown::onShowEnergyButton);
    return true;
}

void PlayerHeadWithTown::initView()
{
    const int buttons = getTouchPriority() - 1;
    setAnchorPoint({0, 0});
    setContentSize(putPicture(this, "headBG.png", {338, 136})->getContentSize());
    put(this, createHeroPortrait(buttons, {this, &PlayerHeadWithTown::onHeadMenu})).at(0, 15);
    m_vipButton = button("OpenVIPNormal.png", "OpenVIPSelect.png", this, &PlayerHeadWithTown::onVipMenu);
    addSparkling(m_vipButton, VipEffect, {105, 116});
    UIGButton* recharge =
        button("RechargeNormal.png", "RechargeSelect.png", this, &PlayerHeadWithTown::onRechargeMenu);
    addSparkling(recharge, RechargeEffect, {225, 118});
    m_energy = put(this, label("", 18, {0, 200, 255})).anchor(0, 0).at(230, 40);
    m_level = put(this, label("", 20, {255, 250, 0})).at(50, 20);
    m_bindGold = addCounter({132, 80}, {204, 77, 0});
    m_silver = addCounter({232, 80}, Honey);
    m_gold = addCounter({132, 50}, {192, 0, 204});
    put(this, BufferIconLayer::create()).at(132, 26).priority(buttons);

    // While the purchase is closed the panel has no energy button; the notice that opens the
    // feature adds it later through the same method.
    if (!isFeatureOpen(Feature::EnergyPurchase)) return;
    onShowEnergyButton();
    tutorial().AddUIElement(
        nullptr, m_energyButton, ElementKind::Button, GuideWindow::MainScreen, MainScreenElement::Energy);
}

PlayerHeadWithTown::Counter PlayerHeadWithTown::addCounter(Point place, Color3 color)
{
    return {put(this, label("", CounterSize, color)).anchor(0, 0.5f).at(place), color};
}

void PlayerHeadWithTown::addSparkling(UIGButton* button, int effect, Point place)
{
    put(this, button).anchor(0, 0.5f).at(place).priority(getTouchPriority() - 1);
    // The effect is put on the button, not on the panel, so it belongs to the button and is
    // centred in it.
    putEffect(button, effect, button->getContentSize().middle());
}

void PlayerHeadWithTown::onShowEnergyButton()
{
    // A repeated notice, or one after `initView` has made the button, must not stack a second one.
    if (m_energyButton) return;
    m_energyButton =
        put(this,
            button("tili_add_normal.png", "tili_add_select.png", this, &PlayerHeadWithTown::onEnergyMenu))
            .anchor(0, 0)
            .at(288, 20)
            .priority(getTouchPriority() - 1);
}

bool PlayerHeadWithTown::touchBegan(Touch* touch)
{
    return isHit(this, touch);
}

// Values

void PlayerHeadWithTown::show(Counter& counter, int amount, const std::string& text)
{
    counter.label->setText(text);
    // Back to full size first, as `fitted` may have shrunk the font for the last text.
    counter.label->setFontSize(CounterSize);
    fitted(counter.label, 96);
    // A counter at 0 takes its new amount without a flash; from then on a higher amount flashes
    // green and others red.
    const bool flashes = counter.amount != 0 && counter.flashTicks != DeafTick;
    if (flashes) m_flashColor = amount > counter.amount ? Green : Red;
    counter.flashTicks = flashes ? FlashTicks : 0;
    // With no ticks left `__update` passes the counter over, so a flash cut short must get its own
    // colour back here.
    if (!flashes) counter.label->setColor(counter.color);
    counter.amount = amount;
}

void PlayerHeadWithTown::__update()
{
    for (Counter* counter : {&m_gold, &m_silver, &m_bindGold})
    {
        if (counter->flashTicks == 0) continue;
        // Even ticks show the flash colour and odd ones the counter's own. Counting from 10 down
        // to 1 takes about 2 s, starts with the flash colour and ends on the counter's own.
        counter->label->setColor(counter->flashTicks % 2 ? counter->color : m_flashColor);
        --counter->flashTicks;
    }
}

void PlayerHeadWithTown::setSilver(int silver)
{
    // 99999 is written out, while 123456 becomes 12 with the suffix, the remainder dropped. A
    // negative amount reads 0, though `show` keeps the real one for the next comparison.
    if (silver > 99999)
        show(m_silver, silver, std::to_string(silver / 10000) + text(BattleText::TenThousand));
    else
        show(m_silver, silver, std::to_string(std::max(silver, 0)));
}

void PlayerHeadWithTown::setLevel(int level)
{
    m_level->setText("Lv." + std::to_string(level));
    if (Player* hero = Player::getLocalPlayer()) hero->setLevel(level);
}

void PlayerHeadWithTown::setVIP(int level)
{
    if (Player* hero = Player::getLocalPlayer()) hero->setVipLevel(level);
    Sprite* badge = Sprite::create(formatText("PlayerAttribute/V%d_1.png", level));
    // Without a picture for this level the button keeps its present look, but the hero has been
    // given the new level already.
    if (!badge) return;
    m_vipButton->replaceNormal(badge);
    m_vipButton->replaceSelect(Sprite::create(formatText("PlayerAttribute/V%d_2.png", level)));
}

void PlayerHeadWithTown::onSilverUpdate()
{
    setSilver(player().silver);
}

void PlayerHeadWithTown::onGoldUpdate()
{
    setGold(player().gold);
}

void PlayerHeadWithTown::onBindGoldUpdate()
{
    setBindGold(player().bindGold);
}

void PlayerHeadWithTown::onLevelUpdate()
{
    setLevel(player().level);
    if (getParent() != World::getInstance()->getScene()) return;   // in a `RoomView`: the town's does it
    if (Player* hero = Player::getLocalPlayer())
        EffectFactory::GetInstance()->CreateEffect(EffectOnHero, hero, LevelUpEffect, {});
    playSound(LevelUpSound);
}

void PlayerHeadWithTown::onEnergyUpdate()
{
    m_energy->setText(formatText("%d/%d", player().power, player().aneryRemainCount));
}

void PlayerHeadWithTown::onVIPUpdate()
{
    setVIP(player().playerVip.level);
}

// Buttons

void PlayerHeadWithTown::onHeadMenu()
{
    ShowCharacterPanel();
}

void PlayerHeadWithTown::onVipMenu()
{
    openVipPanel(SceneTag::FeaturePanel);
}

void PlayerHeadWithTown::onRechargeMenu()
{
    notify(PayNotice::OpenPayList);
}

void PlayerHeadWithTown::onEnergyMenu()
{
    // Told before the checks, so the click counts for the tutorial even when a tip refuses the
    // purchase.
    tutorial().SetClickUIElement(GuideWindow::MainScreen, MainScreenElement::Energy);
    // The purchases are asked about first, so with none left and the energy full the tip is about
    // the purchases. 100 of 100 counts as full; 99 opens the purchase.
    if (VIPMediator::getInstance()->getBuyEneryRemainCount() < 1)
        ShowTexttip(text(BattleText::NoEnergyPurchasesLeft), Red);
    else if (player().power >= player().aneryRemainCount)
        ShowTexttip(text(BattleText::EnergyFull), Red);
    else
        showEnergyPurchase();
}
