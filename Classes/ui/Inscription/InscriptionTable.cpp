/*
 * Loads the inscription levels, their sets and the costs of refining, and keeps which level lies
 * at which position of the player's pages. The table is filled once, in its constructor, and only
 * looked up afterwards. The book compares its entries with its own table to recognise sets and to
 * add up bonuses. It stores no result of this, so a change by place or clear shows in the next
 * call.
 */
#include "ui/Inscription/InscriptionTable.h"

#include "common/Saturated.h"
#include "common/files/XmlConfig.h"
#include "ui/Inscription/InscriptionTexts.h"

#include <algorithm>

InscriptionTable::InscriptionTable()
{
    const XmlConfig file(
        "config/inscribeSingle.xml", "inscribe",
        {"CInscription::LoadXml FileOpenError ", "CInscription::LoadXml FileIsEmpty ",
         "CInscription::LoadXml RoootIsEmpty ", "Warring"});
    for (const xmlNode* section : childrenOf(file.getRoot(), "single")) LoadXmlLevel(section);
    for (const xmlNode* section : childrenOf(file.getRoot(), "union")) LoadXmlSet(section);
    // The costs are written into levels already loaded, so this has to come last. Of several cost
    // sections only the last one counts, while all "single" and "union" sections add up.
    if (const auto costs = childrenOf(file.getRoot(), "inscribecost"); !costs.empty())
        LoadXmlGold(costs.back());
}

// In every section a row has from the one before what it doesn't say itself.

void InscriptionTable::LoadXmlLevel(const xmlNode* section)
{
    InscriptionLevel row;
    for (const xmlNode* data : childrenOf(section, "data"))
    {
        readAttributes(
            data, "id, level, fitpositions, name, type, value", row.id, row.level, row.fitpositions, row.name,
            row.bonus.type, row.bonus.value);
        // Only the stored copy gets the formatted name. Were row.name itself changed, a following
        // row without a name would have it formatted twice.
        m_levels.emplace_back(row).name = formatText(InscriptionText::Name, row.name);
    }
}

void InscriptionTable::LoadXmlSet(const xmlNode* section)
{
    InscriptionSet row;
    // Type and value carry over even from one row to the next, but the list of bonuses is cleared,
    // so a row without "attrvalue" gives none.
    InscriptionBonus bonus;
    for (const xmlNode* data : childrenOf(section, "data"))
    {
        readAttributes(data, "id, name, sref, fitpositions", row.id, row.name, row.levels, row.fitpositions);
        row.bonuses.clear();
        for (const xmlNode* attribute : childrenOf(data, "attrvalue"))
        {
            readAttributes(attribute, "type, value", bonus.type, bonus.value);
            row.bonuses.push_back(bonus);
        }
        // A set without exactly three levels is dropped, though the next row still inherits from
        // it. Code that shows the parts of a set relies on the three.
        if (row.levels.size() == InscriptionBook::Positions) m_sets.push_back(row);
    }
}

void InscriptionTable::LoadXmlGold(const xmlNode* section)
{
    int id = 0, money = 0;
    for (const xmlNode* data : childrenOf(section, "data"))
    {
        readAttributes(data, FIELDS(id, money));
        // The id is that of the level's item, not the level. A cost for an unknown item is passed
        // over.
        if (auto found = std::ranges::find(m_levels, id, &InscriptionLevel::id); found != m_levels.end())
            found->money = money;
    }
}

const InscriptionLevel* InscriptionTable::GetInscriptionLvDataWithLv(int level) const
{
    // The pointer leads into m_levels and stays good because nothing is added after loading. Of
    // records with the same level the first is found.
    const auto found = std::ranges::find(m_levels, level, &InscriptionLevel::level);
    return found == m_levels.end() ? nullptr : &*found;
}

int InscriptionTable::GetItemIDWithLv(int level) const
{
    const InscriptionLevel* record = GetInscriptionLvDataWithLv(level);
    return record ? record->id : 0;
}

std::vector<int> InscriptionTable::getLevels() const
{
    std::vector<int> levels;
    for (const InscriptionLevel& record : m_levels) levels.push_back(record.level);
    std::ranges::sort(levels);
    return levels;
}

std::vector<int> InscriptionTable::getLevelsThatFit(int page) const
{
    std::vector<int> levels;
    for (const InscriptionLevel& record : m_levels)
        if (std::ranges::count(record.fitpositions, page)) levels.push_back(record.level);
    return levels;
}

// The book

void InscriptionBook::place(int page, int position, int level)
{
    // The page comes into being with its first entry. A taken position gets the new level instead
    // of a second entry, so the number of entries is the number of taken positions.
    std::vector<Entry>& entries = m_pages[page];
    const auto found = std::ranges::find(entries, position, &Entry::position);
    if (found == entries.end())
        entries.push_back({position, level});
    else
        found->level = level;
}

const std::vector<InscriptionBook::Entry>& InscriptionBook::getPage(int page) const
{
    // A page without entries needs something that outlives the call, as a reference is returned;
    // looking must not add the page to the map.
    static const std::vector<Entry> empty;
    return m_pages.contains(page) ? m_pages.at(page) : empty;
}

bool InscriptionBook::isTaken(int page, int position) const
{
    return std::ranges::count(getPage(page), position, &Entry::position);
}

int InscriptionBook::findFreePosition(int page) const
{
    // With fewer than three entries one of the positions 1 to 3 is free, so the loop below ends in
    // time: with 1 and 3 taken it returns 2.
    if (getPage(page).size() >= Positions) return 0;
    int position = 1;
    while (isTaken(page, position)) ++position;
    return position;
}

const InscriptionSet* InscriptionBook::findSet(int page) const
{
    // The order doesn't matter but repeated levels do: 5, 9, 5 makes the set 5, 5, 9, and 5, 9, 9
    // doesn't. A page with fewer than three inscriptions can't match.
    for (const InscriptionSet& set : table.getSets())
        if (std::ranges::is_permutation(getPage(page), set.levels, {}, &Entry::level)) return &set;
    return nullptr;
}

std::vector<InscriptionBonus> InscriptionBook::getTotals() const
{
    std::vector<InscriptionBonus> bonuses;
    for (int page = 1; page <= Pages; ++page)
    {
        // An entry whose level the table doesn't know adds nothing. The bonuses of a set come on
        // top of those of its inscriptions.
        for (const Entry& entry : getPage(page))
            if (const InscriptionLevel* record = table.GetInscriptionLvDataWithLv(entry.level))
                bonuses.push_back(record->bonus);
        if (const InscriptionSet* set = findSet(page))
            std::ranges::copy(set->bonuses, std::back_inserter(bonuses));
    }
    return sumByType(bonuses);
}

std::vector<InscriptionBonus> sumByType(const std::vector<InscriptionBonus>& bonuses)
{
    // The sums are wider than int, so adding can't overflow before they are brought back to int.
    // Bonuses (2, 50), (1, 10), (2, 30) become (1, 10), (2, 80).
    std::map<int, int64_t> sums;
    for (const auto& [type, value] : bonuses) sums[type] += value;
    std::vector<InscriptionBonus> summed;
    for (const auto& [type, value] : sums) summed.push_back({type, saturated(value)});
    return summed;
}
