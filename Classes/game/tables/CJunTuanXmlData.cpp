/*
 * Loads the army's rules from one file, section by section, into the lists of CJunTuanXmlData.
 * LoadArmyXml empties the data, checks the root and hands each section to parseSection, which
 * first lets carryValues fill in left-out attributes in the XML tree itself and then parses the
 * rows. A section without the rows it needs stops the loading, and what was read before it stays.
 */
#include "game/tables/CJunTuanXmlData.h"

#include "common/Texts.h"
#include "engine/base/MessageBox.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

namespace
{
// An attribute that an element lacks has the value that it had the last time in the section. The names and
// descriptions of skills count as one.
void carryValues(xmlNode* element, std::map<std::string, std::string>& last)
{
    // The element's own attributes are noted before the missing ones are added, so its own values
    // win. After a row with pile="5", a row without pile gets pile="5" as well.
    for (const xmlAttr* attribute = element->properties; attribute; attribute = attribute->next)
    {
        const std::string name = reinterpret_cast<const char*>(attribute->name);
        last[name] = textOf(reinterpret_cast<const xmlNode*>(attribute));
        if (name == "sName") last["description"] = last[name];
        if (name == "description") last["sName"] = last[name];
    }
    for (const auto& [name, value] : last)
        if (!xmlHasProp(element, BAD_CAST name.c_str()))
            xmlNewProp(element, BAD_CAST name.c_str(), BAD_CAST value.c_str());
    // The children share the same map, so values pass from a parent to its children, and from the
    // last of those to the parent's next sibling.
    for (xmlNode* child = element->children; child; child = child->next)
        if (child->type == XML_ELEMENT_NODE) carryValues(child, last);
}
}

CJunTuanXmlData& World::getCJunTuanXmlData()
{
    static CJunTuanXmlData data;
    return data;
}

bool CJunTuanXmlData::LoadArmyXml()
{
    *this = {};
    const XmlDocument document = OpenXmlFile("config/juntuan.xml");
    const xmlNode* root = xmlDocGetRootElement(document.get());
    if (!root || !xmlStrEqual(root->name, BAD_CAST "juntuan"))
    {
        // In this order: a root with another name, a document without a root, no document at all.
        const int problem = root       ? Text::ArmyRulesWrong
                            : document ? Text::ArmyRulesEmpty
                                       : Text::ArmyRulesMissing;
        showNativeMessageBox(text(problem), text(Text::Notice));
        // The player has been told, and the lists stay empty; false is kept for a section with
        // nothing in it.
        return true;
    }
    for (xmlNode* section = root->children; section; section = section->next)
        if (section->type == XML_ELEMENT_NODE && !parseSection(section)) return false;
    return true;
}

bool CJunTuanXmlData::parseSection(xmlNode* section)
{
    std::map<std::string, std::string> last;
    // This has to come before any parse, which sees only the attributes that are in the tree by
    // then.
    carryValues(section, last);
    const std::string_view name = reinterpret_cast<const char*>(section->name);
    if (name == "jianzhuEXP")
    {
        // The pairs hold references, so parse fills the members themselves.
        const std::pair<const char*, ArmyEXP&> buildings[] = {
            {"junTuanEXP", junTuan}, {"yiShiTingEXP", yiShiTing}, {"shenXiangEXP", shenXiang},
            {"jtShopEXP", jtShop},   {"tuShuGuanEXP", tuShuGuan},
        };
        for (auto& [element, building] : buildings)
            for (const xmlNode* row : childrenOf(section, element)) building.parse(row);
        // Only the library's element decides here; the other four may be absent and then keep
        // their empty levels.
        return !childrenOf(section, "tuShuGuanEXP").empty();
    }
    if (name == "zhuanPanDate")
    {
        readAttributes(section, "freeTimes", zhuanPan.freeTimes);
        parseRows(section, "zhuanPanReward", zhuanPan.rewards);
        return !zhuanPan.rewards.empty();
    }
    if (name == "shenXiangDate")
    {
        parseRows(section, "canBai", worships);
        return !worships.empty();
    }
    if (name == "junTuanShopDate")
    {
        parseRows(section, "junTuanShop", shop);
        return !shop.empty();
    }
    if (name == "tuShuGuanDate")
    {
        parseRows(section, "junTuanSkill", skills);
        return !skills.empty();
    }
    if (name == "boons")
    {
        for (const xmlNode* row : childrenOf(section, "boon"))
        {
            // Going on to the next row instead would move later levels up: without level 3, level
            // 4 would stand in third place and be taken for it.
            if (!row->children) break;   // a level without welfare ends the list
            boons.emplace_back().parse(row);
        }
        return !boons.empty();
    }
    // A section with an unknown name is passed over and doesn't stop the loading.
    return true;
}
