/*
 * Shows the hero in a chosen costume and lets the player save it, hide it or go on to training.
 * init() only puts up the frame, starts to listen and asks for the original parts; the rest is
 * built by initWhenRecvInfo() when they arrive, and until then m_pages is null and other costume
 * notices are ignored. Afterwards disposeEvent() refreshes what a stored reply concerns,
 * disposeSelectDress() follows the choice in the pages, and disposeError() answers refusals from
 * the Refusals table.
 */
#include "ui/FashionDress/FashionDress.h"

#include "common/Texts.h"
#include "game/actors/Player.h"
#include "game/costumes/FashionDressManager.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Refusal.h"
#include "net/requests/CostumeRequests.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Activities/small/NotEnoughGuideNotices.h"
#include "ui/FashionDress/CostumeTexts.h"
#include "ui/FashionDress/FashionDressInfoPanel.h"
#include "ui/FashionDress/FashionDressScrollPanel.h"
#include "ui/FashionDress/TrainPanel.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/figures/UIAvatar.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

namespace
{

// The argument is unused; it is there so that the function fits RefusalReaction::react.
void offerGold(int)
{
    ShowDepositGold();
}

void showTip(int textId)
{
    ShowTexttip(text(textId), Red);
}

void guideToSilver(int textId)
{
    NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(textId));
}

struct RefusalReaction
{
    Refusal reason;
    void (*react)(int textId);
    int textId = 0;
};

// A code without a row here, such as AdvanceCostume with 2, gets no reaction from this panel. The
// rows without a text leave textId at 0, which offerGold() ignores.
constexpr RefusalReaction Refusals[] = {
    {{MessageId::BuyCostume, 2}, offerGold},
    {{MessageId::LinkCostume, 2}, offerGold},
    {{MessageId::TrainCostume, 1}, showTip, CostumeText::ServerLacksTrainingItems},
    {{MessageId::TrainCostume, 2}, offerGold},
    {{MessageId::TrainCostume, 3}, offerGold},
    {{MessageId::TrainCostume, 4}, guideToSilver, CostumeText::TrainingNeedsSilver},
    {{MessageId::AdvanceCostume, 1}, showTip, CostumeText::ServerLacksAdvanceItems},
    {{MessageId::AdvanceCostume, 3}, guideToSilver, CostumeText::AdvanceNeedsSilver},
    {{MessageId::AdvanceCostume, 4}, showTip, CostumeText::HighestRank},
};
}

TrainInfo* TrainInfo::create()
{
    return created(new TrainInfo);
}

void TrainInfo::refereshData(const ChangeProperty& total)
{
    removeAllChildren();
    Line* level =
        Line::create({label(text(CostumeText::TrainedTo), 18, Orange), label(trainedLevelText(total))});
    put(this, level).anchor(0, 0.5f).at(0, 363);
    put(this, label(text(CostumeText::TrainedBonus), 18, Orange)).anchor(0, 0.5f).at(0, 323);
    // Rows go down by 27 from 290, so the third stands at 236. The factor is a float because a
    // size_t product would make the sum unsigned, which wraps below 0.
    for (std::size_t i = 0; i < total.bonuses.size(); ++i)
        put(this, label(bonusText(total.bonuses, i, " + "), 18, Green))
            .anchor(0, 0.5f)
            .at(0, 290 - 27.0f * i);
}

void ShowFashionDress(int tag, int zOrder)
{
    openInScene(FashionDress::create(), tag, zOrder);
}

FashionDress* FashionDress::create()
{
    return created(new FashionDress);
}

bool FashionDress::init()
{
    if (!ScreenFrame::init(text(CostumeText::Title), {30, Yellow}, {1, 12})) return false;

    Placed(getTitle()).center(0, getContentSize().height / 2 - 45);
    announceEnd();
    tutorial().AddUI(this, GuideWindow::Costumes);
    listen(CostumeNotice::Refused, &FashionDress::disposeError);
    listen(CostumeNotice::Stored, &FashionDress::disposeEvent);
    listen(CostumeNotice::Selected, &FashionDress::disposeSelectDress);
    listen(NotEnoughGuideNotice::LedAway, &FashionDress::close);
    // Asked last, when the listeners are in place: the answer is what builds the panel.
    NET_FashionRequestOriginPartList();
    return true;
}

void FashionDress::initWhenRecvInfo()
{
    const FashionDressTotalInfo& total = *costumes().getFashionDressTotalInfo();
    putBox(this, {40, 40, 437, 485});
    putBox(this, {485, 40, 437, 485});
    m_name = put(this, label("", 25, Orange)).anchor(0, 0).at(62, 487).z(1);
    put(this, textButton(text(CostumeText::Train), {this, &FashionDress::openTrain}, {25}, {166, 55}))
        .at(69, 49)
        .z(1);
    put(this, textButton(text(CostumeText::Save), {this, &FashionDress::saveDress}, {25}, {166, 55}))
        .at(298, 49)
        .z(1);
    m_trainInfo = put(this, TrainInfo::create()).at(303, 145).z(1);
    m_trainInfo->refereshData(total.totalChange);

    m_hide = CheckBox::create(Sprite::create("BlacksmithShop/CheckBox.png"), Sprite::create("VIPCheck.png"));
    if (put(this, m_hide).anchor(0, 0).at(76, 107).z(1))
    {
        m_hide->setDescript(text(CostumeText::Hide), {2, 7}, 20, Pale);
        m_hide->setCheck(total.isHide == 1, false);
        // The target is set after the first setCheck(), so showing the stored state can't call
        // updateAvaterModel().
        m_hide->setTarget(this, &FashionDress::updateAvaterModel, &FashionDress::updateAvaterModel);
    }

    m_info = put(this, FashionDressInfoPanel::create()).at(487, 40);
    m_pages = put(this, FashionDressScrollPanel::create()).at(492, 314);
    // The choice made here can reach disposeSelectDress(), which needs m_pages, m_name and m_info,
    // so all three are set before.
    m_pages->initSelect();
    if (!m_avatar) updateAvaterModel();   // a chosen costume has brought its own
}

void FashionDress::disposeSelectDress(int dressId)
{
    if (!dressId || !m_pages) return;
    m_dressId = dressId;
    // An unknown costume leaves the old name standing but still changes the avatar.
    if (const shuxing_xml* costume = costumes().getShuxingXmlByDressId(dressId))
        m_name->setText(costume->name);
    updateAvaterModel();
    m_info->refereshData(dressId);
}

void FashionDress::updateAvaterModel()
{
    const Player* hero = Player::getLocalPlayer();
    if (!hero) return;

    const shuxing_xml* costume = costumes().getShuxingXmlByDressId(m_dressId);
    // Without a chosen costume the hero keeps the parts he wears. A ticked box or an unknown
    // costume puts the original parts in their place, and otherwise the costume's model for the
    // player's sex is the only part.
    std::vector<int> parts = m_dressId ? std::vector<int>{} : hero->getPartList();
    if ((m_hide && m_hide->isCheck()) || (m_dressId && !costume))
        parts = costumes().getOriginParts();
    else if (const int model = costume ? costume->getModel(player().sex) : 0)
        parts = {model};

    // The avatar is made anew for each change of parts; without a local player the return above
    // has left the old one.
    if (m_avatar) m_avatar->removeFromParent();
    m_avatar = put(this, UIAvatar::create(parts, hero->getEffectList())).at(150, 150);
}

void FashionDress::saveDress()
{
    const FashionDressBaseInfo* dress = costumes().getFashionBaseInfoByDressId(m_dressId);
    // Nothing is chosen, or the costume isn't known: no tip and no request.
    if (!dress) return;
    if (!dress->isOwned()) return showTip(CostumeText::NotYours);
    NET_FashionDressSaveDress(m_dressId, m_hide && m_hide->isCheck());
}

void FashionDress::openTrain()
{
    if (!costumes().isHaveDress()) return showTip(CostumeText::NeedsCostume);
    open(TrainPanel::create());
}

void FashionDress::disposeEvent(int messageId)
{
    if (!m_pages)
    {
        // This builds the panel once; later on the same message has no case in the switch below.
        if (messageId == MessageId::OriginalParts) initWhenRecvInfo();
        return;
    }

    const FashionDressTotalInfo& total = *costumes().getFashionDressTotalInfo();
    switch (messageId)
    {
    case MessageId::Costumes:
        // The fall through is wanted: a new list also needs the pages and the info refreshed, as
        // after a purchase.
        if (m_hide) m_hide->setCheck(total.isHide == 1, true);
        [[fallthrough]];
    case MessageId::BuyCostume:
    case MessageId::LinkCostume:
    case MessageId::CostumeInfo:
        m_pages->refereshAllData();
        return m_info->selfReferesh();
    case MessageId::SaveCostume:
        return costumes().toggleCheckBoxStatus(m_hide && m_hide->isCheck());
    case MessageId::CostumeAttributes:
        return m_trainInfo->refereshData(total.totalChange);
    case MessageId::TrainCostume:
    case MessageId::AdvanceCostume:
    case MessageId::CostumeTrained:
    case MessageId::CostumeAdvanced:
        // The four training replies become one notice; this panel redraws nothing for them itself.
        return notify(CostumeNotice::TrainingChanged);
    }
}

void FashionDress::disposeError(int code)
{
    for (const RefusalReaction& refusal : Refusals)
        if (m_pages && code == refusal.reason) refusal.react(refusal.textId);
}
