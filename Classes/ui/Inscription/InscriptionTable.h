#pragma once

#include <array>
#include <map>
#include <string>
#include <vector>

struct _xmlNode;

struct InscriptionBonus
{
    int type = 0, value = 0;   // the type is an attribute's
};

struct InscriptionLevel
{
    int id = 0;                      // of its item
    int level = 0;                   // by which everything names it; refining leads to the next one
    int money = 0;                   // for refining it
    std::vector<int> fitpositions;   // the pages that take it
    std::string name;
    InscriptionBonus bonus;
};

struct InscriptionSet
{
    int id = 0;
    std::string name;
    std::vector<int> levels;   // three
    std::vector<int> fitpositions;
    std::vector<InscriptionBonus> bonuses;
};

// The inscriptions and their sets, as config/inscribeSingle.xml has them now.
class InscriptionTable
{
public:
    InscriptionTable();

    const std::vector<InscriptionSet>& getSets() const { return m_sets; }
    const InscriptionLevel* GetInscriptionLvDataWithLv(int level) const;   // null when there is none
    int GetItemIDWithLv(int level) const;                                  // 0 when there is none

    std::vector<int> getLevels() const;   // from the lowest
    std::vector<int> getLevelsThatFit(int page) const;

private:
    void LoadXmlLevel(const _xmlNode* section);
    void LoadXmlSet(const _xmlNode* section);
    void LoadXmlGold(const _xmlNode* section);

    std::vector<InscriptionLevel> m_levels;
    std::vector<InscriptionSet> m_sets;
};

// What the player has placed on his pages. Pages and their positions count from 1.
class InscriptionBook
{
public:
    static constexpr int Pages = 7, Positions = 3;

    struct Entry
    {
        int position, level;
    };

    const InscriptionTable table;

    void place(int page, int position, int level);
    void clear(int page) { m_pages.erase(page); }
    void clear() { m_pages.clear(); }

    const std::vector<Entry>& getPage(int page) const;   // in the order in which they came
    bool isTaken(int page, int position) const;
    int findFreePosition(int page) const;            // 0 when there is none
    const InscriptionSet* findSet(int page) const;   // null when its inscriptions make none

    std::vector<InscriptionBonus> getTotals() const;   // of all inscriptions and sets

private:
    std::map<int, std::vector<Entry>> m_pages;
};

// The lowest type comes first.
std::vector<InscriptionBonus> sumByType(const std::vector<InscriptionBonus>& bonuses);
