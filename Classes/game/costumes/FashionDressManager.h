#pragma once

#include "engine/base/Object.h"
#include "game/costumes/CostumeRecords.h"

class CReadNetData;

namespace CostumeNotice
{
enum Id : int
{
    Selected,   // the value is the dress id
    MinutePassed,
    Refused,   // the error code
    Stored,    // the id of the server's message
    TrainingChanged,
};

constexpr Bus<> busOf(Id)
{
    return "FashionDress";
}
}

// All that is known of costumes: config/shizhuang.xml, and what the server tells of the player's. A new list
// moves the records, so windows keep a dress id. What is looked up is null when there is none.
class FashionDressManager : public Object
{
public:
    static FashionDressManager* getInstance();

    void forgetPlayer();

    const FashionDressTotalInfo* getFashionDressTotalInfo() const { return &m_total; }
    const FashionDressBaseInfo* getFashionBaseInfoByDressId(int equipId) const;
    bool isHaveDress() const;
    int getDressIdByCurrentModel() const;                                      // that the hero wears, or 0
    const std::vector<int>& getOriginParts() const { return m_originParts; }   // his look without a costume
    void toggleCheckBoxStatus(int isHide) { m_total.isHide = isHide; }

    const FashionTrainData* getTrainInfo() const { return &m_training; }
    bool isNeedAdvanced() const;
    bool getTrainSpecialSelectStatus() const { return m_trainsWithGold; }
    void setTrainSpecialSelectStatus(bool withGold) { m_trainsWithGold = withGold; }

    const shuxing_xml* getShuxingXmlByDressId(int id) const;
    int getIconModuleByItemId(int itemId) const;   // for the player's sex; 0 when there is none
    int getMaxTonglingLv() const { return m_spiritLevels.empty() ? 0 : m_spiritLevels.back().lv; }
    const peiyang_xml* getPieyangXmlByLevel(int level) const;
    const jinjie_xml* getJinjieXmlByLevel(int level) const;

private:
    FashionDressManager();

    void store(int messageId, const CReadNetData& packet);
    void assumeTraining();
    void dataTrans(int messageId, const CReadNetData& packet);
    void errorTrans(int code);
    void updateForMinute();

    std::vector<shuxing_xml> m_costumes;
    std::vector<tongling_xml> m_spiritLevels;
    std::vector<peiyang_xml> m_trainingLevels;
    std::vector<jinjie_xml> m_advances;

    std::vector<int> m_originParts{0, 0};
    FashionDressTotalInfo m_total;
    FashionTrainData m_training;
    bool m_knowsTraining = false;   // from the server
    bool m_trainsWithGold = false;
};

inline FashionDressManager& costumes()
{
    return *FashionDressManager::getInstance();
}
