#pragma once

#include <map>
#include <string>
#include <vector>

class Sprite;
struct RuneModel;
struct _xmlNode;

struct RuneBaseProp   // a kind of runes
{
    int id = 0;
    std::string name;
    int icon = 0;
};

struct YaoQingData   // how often a member of a VIP level may invite the masters
{
    int lv = -1;
    std::vector<int> type, num;
};

// What config/incantation.xml says about runes, and the way to the open window's model.
class RuneHelper
{
public:
    static RuneHelper* getInstance();
    void parse(const _xmlNode* root);

    const RuneBaseProp* getRuneBaseProp(int amuletId) const;   // null when there is none
    std::string getRuneName(int amuletId) const;               // empty for an unknown kind
    Sprite* getRuneSprite(int amuletId) const;                 // an empty slot for an unknown kind
    int getBoxOpenLevel(int slotIndex) const;                  // from 0; -1 when there is none

    bool isOnekeyWriteRuneCanOpen() const;
    int getOneKeyWriteRuneVipLevel() const { return m_nOneKeyWriteVipLevel; }
    int getMinimalVipLevelOpenNormalMaster() const;   // from which the normal rune master can be invited
    const std::vector<YaoQingData>& getYaoQingDataVector() const { return m_yaoQingRows; }   // unused

    void onRuneBegin(RuneModel* model) { m_pModel = model; }
    void onRuneEnd() { m_pModel = nullptr; }
    RuneModel* getModel() const { return m_pModel; }   // null while the window is closed

private:
    std::map<int, RuneBaseProp> m_baseProps;
    std::vector<int> m_gridOpenLevels;
    std::vector<YaoQingData> m_yaoQingRows;
    int m_nOneKeyWriteVipLevel = -1, m_nOneKeyWritePlayerLevel = -1;
    RuneModel* m_pModel = nullptr;
};
