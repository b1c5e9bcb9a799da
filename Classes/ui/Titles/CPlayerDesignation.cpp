/*
 * Keeps the table of titles together with what the server says of the player: the ids he owns and
 * the one he wears. The constructor subscribes to the notices, so a notice reads the table and the
 * packets then fill in ownership and times. The table has to come first, since gain() refuses an
 * id that it can't find there, and reading it again forgets the player's titles. A choice on the
 * page sets only m_pending and is sent off; m_selected follows when the server answers.
 */
#include "ui/Titles/CPlayerDesignation.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "common/files/XmlConfig.h"
#include "engine/base/MessageBox.h"
#include "engine/base/Stopwatch.h"
#include "game/records/PlayerData.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/BuffTable.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/TitleProto.pb.h"
#include "ui/Titles/TitlePage.h"
#include "ui/Titles/TitleTexts.h"

namespace
{
// What a row of the table leaves out, or empty, is as in the row before.
template <class Value>
void takeOver(const xmlNode* row, const char* name, Value& value)
{
    const std::string text = attributeOf(row, name).value_or("");
    if (!text.empty()) readField(text, value);
}

proto::title::Title titlesIn(const CReadNetData& packet)
{
    return packet.parse<proto::title::Title>();
}

int idIn(const CReadNetData& packet)
{
    int id = CPlayerDesignation::NoTitle;
    packet.read(id);
    return id;
}
}

// May be negative once the time has run out, so callers clamp it. With 100 seconds received at
// second 50, second 70 gives 100 + 50 - 70 = 80. The sum is made in 64 bits because times and
// receivedAt together can exceed an int.
int DesignationData::getSecondsLeft() const
{
    const int64_t left = int64_t(times) + receivedAt - CPlayerDesignation::GetTickSecond();
    return saturated(left);
}

std::string getTitleAttributeName(int attrType)
{
    using namespace TitleText;
    // Stands in the order of the attribute types, which start at 1 and don't follow the order of
    // the text ids: type 2 takes Names[1], Body. A name moved here changes the meaning of the
    // types.
    constexpr int Names[] = {
        Strength,     Body,     Clever,   Sharp,     Hp,   Mp,  PhysicalAttack, MagicAttack, PhysicalDefence,
        MagicDefence, Critical, Tenacity, Penetrate, Stem, Hit, Avoid};
    return attrType >= 1 && attrType <= int(std::size(Names)) ? text(Names[attrType - 1]) : "";
}

CPlayerDesignation* CPlayerDesignation::create()
{
    return created(new CPlayerDesignation);
}

CPlayerDesignation::CPlayerDesignation()
{
    listen(DesignationNotice::Titles, &CPlayerDesignation::NetGetAllDesignation);
    listen(DesignationNotice::TitlesAdded, &CPlayerDesignation::NetGetAddDesignation);
    listen(DesignationNotice::TitleRemoved, &CPlayerDesignation::NetGetDelDesignation);
    listen(DesignationNotice::WearTitle, &CPlayerDesignation::NetGetSelDesignation);
    listen(DesignationNotice::ReadTable, &CPlayerDesignation::OkInitXmlData);
}

// The table

bool CPlayerDesignation::InitXmlData()
{
    ReSetData();
    const XmlConfig file(
        "config/titles.xml", "titles",
        {text(TitleText::TableMissing), text(TitleText::TableEmpty), text(TitleText::TableWrong),
         text(Text::Notice)});
    // These three live outside the loop so that takeOver() can leave the previous row's value in
    // them. A row without a buffid therefore gets the effects of the buff named before it.
    DesignationData title;
    int buffId = 0, showFlag = 0;
    for (const xmlNode* row : childrenOf(file.getRoot(), "title"))
    {
        takeOver(row, "id", title.id);
        takeOver(row, "buffid", buffId);
        takeOver(row, "showFlag", showFlag);
        takeOver(row, "name", title.name);
        takeOver(row, "condition", title.condition);
        title.showFlag = showFlag != 0;
        // Only the copy in m_titles gets effects; those of the shared title stay empty, so no row
        // inherits them twice. The reference holds only until the next emplace_back, which may
        // move the elements.
        std::vector<DesignationEffect>& effects = m_titles.emplace_back(title).effects;
        InitBufferDataByWidthID(buffId, effects);
        InitBuffDescriptionWidth(effects);
    }
    return true;
}

// Appends the effects of two types, one counted in percent and the other in plain points, and
// skips the rest. Their text stays empty until InitBuffDescriptionWidth() fills it from attrType.
// An unknown buff gives false and leaves effects as they were; InitXmlData() then keeps the title
// without any.
bool CPlayerDesignation::InitBufferDataByWidthID(int buffId, std::vector<DesignationEffect>& effects)
{
    const BuffData* buff = getBuffData(buffId);
    if (!buff) return false;
    for (const BufferEffect* effect : buff->effects)
    {
        const bool isPercent = effect->getType() == BufferEffect::BuffSkillChangeMine1;
        if (isPercent || effect->getType() == BufferEffect::BuffSkillChangeMine2)
            effects.push_back({"", isPercent, effect->getAttrType(), effect->getEffectValue()});
    }
    return true;
}

void CPlayerDesignation::InitBuffDescriptionWidth(std::vector<DesignationEffect>& effects)
{
    for (DesignationEffect& effect : effects) effect.text = getTitleAttributeName(effect.attrType);
}

// The pointer goes into m_titles, so it mustn't be kept across a new reading of the table. Where
// an id is there twice, the first row wins.
DesignationData* CPlayerDesignation::GetDesignationDataWithID(int id)
{
    auto found = std::ranges::find(m_titles, id, &DesignationData::id);
    return found == m_titles.end() ? nullptr : &*found;
}

void CPlayerDesignation::ReSetData()
{
    m_titles.clear();
    forgetPlayer();
}

// The player's own

void CPlayerDesignation::forgetPlayer()
{
    m_owned.clear();
    m_selected = m_pending = NoTitle;
    // Times are stored in the table's own entries, so they have to be reset here, or the next
    // player would find those of the last one.
    for (DesignationData& title : m_titles)
    {
        title.receivedAt = 0;
        title.times = DesignationData::Unlimited;
    }
}

bool CPlayerDesignation::IsHasDesignationWithID(int id) const
{
    // NoTitle counts as owned although it never needs to be in m_owned; this is what gives its row
    // on the page a radio button.
    return id == NoTitle || std::ranges::count(m_owned, id) > 0;
}

void CPlayerDesignation::SetPlayerSelDesignationIDTemp(int id, bool send)
{
    m_pending = id;
    if (send) tell(MessageId::WearTitle, id);
}

Node* CPlayerDesignation::creatDrawNode()
{
    // The page marks m_pending, so a choice that was never confirmed is dropped here before the
    // page is built. Nothing is sent.
    SetPlayerSelDesignationIDTemp(m_selected, false);
    return TitlePage::create(this);
}

int CPlayerDesignation::GetTickSecond()
{
    return int(stopwatchSeconds());
}

// Null for a title that the table lacks. One that comes again only gets its new time.
DesignationData* CPlayerDesignation::gain(int id, int seconds)
{
    DesignationData* title = GetDesignationDataWithID(id);
    if (!title) return nullptr;
    title->receivedAt = GetTickSecond();
    title->times = seconds;
    if (std::ranges::count(m_owned, id) == 0) m_owned.push_back(id);
    return title;
}

void CPlayerDesignation::NetGetAllDesignation(const CReadNetData& packet)
{
    // The message replaces the whole list. An id that the table lacks is passed over silently
    // here, while an added one brings up a message box.
    m_owned.clear();
    const auto message = titlesIn(packet);
    for (const auto& info : message.titlelist()) gain(info.titleid(), info.times());
}

void CPlayerDesignation::NetGetAddDesignation(const CReadNetData& packet)
{
    const auto message = titlesIn(packet);
    for (const auto& info : message.titlelist())
    {
        if (DesignationData* title = gain(info.titleid(), info.times()))
            notify(TitleNotice::Gained, 0, *title);
        else
            showNativeMessageBox(text(TitleText::UnknownTitle), text(TitleText::UnknownTitleCaption));
    }
}

// The hero shows a lost title until the server names another one.
void CPlayerDesignation::NetGetDelDesignation(const CReadNetData& packet)
{
    const int id = idIn(packet);
    if (id == m_selected) m_selected = NoTitle;
    std::erase(m_owned, id);
}

void CPlayerDesignation::NetGetSelDesignation(const CReadNetData& packet)
{
    m_selected = idIn(packet);
    const DesignationData* title = GetDesignationDataWithID(m_selected);
    // The name is set before the notice goes out, so that whoever hears it finds the new one.
    // NoTitle or an id outside the table gives an empty name.
    player().titleName = title ? title->name : "";
    notify(SceneNotice::HeroTitle);
}
