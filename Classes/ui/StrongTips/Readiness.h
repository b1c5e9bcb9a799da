#pragma once

#include "common/files/XmlFields.h"
#include "ui/widgets/texts/ColorLabel.h"

// What a hero should have to clear a dungeon; 0 asks for nothing.
struct __CheckCopyMapData
{
    int id = 0;
    int equipnum = 0, equiplv = 0, equipquality = 0, equipstrengthenlv = 0;
    int fuwennum = 0, fuwenquality = 0, fuwenlv = 0;   // runes
    int constellationlv = 0, cultnum = 0;
    int physicalattack = 0, physicaldefend = 0, magicattack = 0, magicdefend = 0;
    int critical = 0, hit = 0, penetrate = 0, stem = 0, avoid = 0, tenacity = 0;

    void parse(const xmlNode* row);
};

// The server's summary of what the hero has grown.
struct __FightNoticeData
{
    struct Rune
    {
        int amuletLevel = 0, amuletQuality = 0;
    };

    int strength = 0, body = 0, clever = 0, sharp = 0;   // trained
    std::vector<Rune> vAmulet;
    std::vector<int> vStar;   // the levels of the star signs
};

struct Advice
{
    int feature = 0;   // that helps
    std::vector<LabeTTFColorData> lines;
};

// Measures the hero, as he is now, against a dungeon.
class Readiness
{
public:
    Readiness(const __CheckCopyMapData& wanted, const __FightNoticeData& grown)
        : m_wanted(wanted),
          m_grown(grown)
    {}

    LabeTTFColorData getSummary() const;   // of equipment and runes; the first that each lacks is red
    // One for each thing that he has still to grow; without any, one on his attributes.
    std::vector<Advice> getAdvices() const;

private:
    // Each counts only the pieces that have passed the one before.
    struct Met
    {
        bool number = false, level = false, quality = false, strength = false;
    };

    Met CheckEquipment() const;
    Met CheckFuWen() const;
    bool CheckXingZuo() const;
    bool CheckTianFu() const;
    Advice CheckPlayerAttribute() const;
    void adviseOnEquipment(std::vector<Advice>& advices) const;
    void adviseOnRunes(std::vector<Advice>& advices) const;

    const __CheckCopyMapData& m_wanted;
    const __FightNoticeData& m_grown;
};
