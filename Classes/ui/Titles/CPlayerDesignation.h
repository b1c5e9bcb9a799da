#pragma once

#include "common/Notices.h"

#include <string>
#include <vector>

struct DesignationData;

namespace TitleNotice
{
constexpr NoticeWith<StrongTipsNotice::Reply, const DesignationData&> Gained{601};
}

struct DesignationEffect   // what a title adds to an attribute
{
    std::string text;   // the attribute's name
    bool isPercent = false;
    int attrType = 0;   // an EAdditionPropertyType
    int value = 0;
};

struct DesignationData   // a title
{
    static constexpr int Unlimited = -1;

    int id = 0;
    std::string name;
    int receivedAt = 0;      // by the stopwatch, in seconds
    int times = Unlimited;   // the seconds that it had left then
    bool showFlag = false;   // it is listed before the player has it
    std::string condition;   // how to get it
    std::vector<DesignationEffect> effects;

    int getSecondsLeft() const;   // of one that isn't unlimited; it is the server who ends it
};

std::string getTitleAttributeName(int attrType);   // empty outside 1 to 16

// The titles that there are, those that the player has, and the one that he wears.
class CPlayerDesignation : public Object
{
public:
    static constexpr int NoTitle = 0;   // which everybody has

    static CPlayerDesignation* create();   // with its table read; unused
    CPlayerDesignation();
    bool init() { return InitXmlData(); }   // unused

    bool InitXmlData();    // reads the table, at the first login
    void ReSetData();      // empties the table, too
    void forgetPlayer();   // keeps the table

    const std::vector<DesignationData>& getTitles() const { return m_titles; }   // as the table has them
    const std::vector<int>& getOwnedIds() const { return m_owned; }              // as they came
    DesignationData* GetDesignationDataWithID(int id);                           // null when there is none
    bool IsHasDesignationWithID(int id) const;

    // The title that the server has confirmed, and the one that the window marks.
    int GetPlayerSelDesignationID() const { return m_selected; }   // unused
    void SetPlayerSelDesignationID(int id) { m_selected = id; }    // unused
    int GetPlayerSelDesignationIDTemp() const { return m_pending; }
    void SetPlayerSelDesignationIDTemp(int id, bool send);

    class Node* creatDrawNode();   // the character's page of titles

    static int GetTickSecond();
    static bool InitBufferDataByWidthID(int buffId, std::vector<DesignationEffect>& effects);
    static void InitBuffDescriptionWidth(std::vector<DesignationEffect>& effects);

private:
    DesignationData* gain(int id, int seconds);

    void OkInitXmlData() { InitXmlData(); }
    void NetGetAllDesignation(const CReadNetData& packet);
    void NetGetAddDesignation(const CReadNetData& packet);
    void NetGetDelDesignation(const CReadNetData& packet);
    void NetGetSelDesignation(const CReadNetData& packet);

    std::vector<DesignationData> m_titles;
    std::vector<int> m_owned;
    int m_selected = NoTitle, m_pending = NoTitle;
};
