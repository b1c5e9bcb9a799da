#pragma once

#include "engine/scene/Layer.h"

class CReadNetData;
class InputTextField;

// Both ask the server for names to offer, upon which the dialog opens.
void nameNewRole();
void createPlayerNameEx(int itemId);   // renames the hero, for which that item of the bag is used up

// The choice of a name: typed, or rolled from those that the server offers.
class Bename : public Layer
{
public:
    static constexpr int Tag = 146;    // in the scene
    static inline int m_nItemID = 0;   // the item of the bag that a rename uses up

    // Opens the dialog, or gives the open one more to roll; not in a fight, which can begin meanwhile.
    static void onOfferedNames(const CReadNetData& packet);
    static void close();

    static Bename* create(const std::vector<std::string>& names);
    bool init(const std::vector<std::string>& names);

    void setNameVec(const std::vector<std::string>& names);
    void randomNameLogic();   // on to the next name; the field keeps its text

    bool touchBegan(Touch*) override { return true; }

private:
    void putInput(Point place);
    void putButtons(const Rect& frame);
    std::string getOfferedName() const;

    void onRandomName();
    void OKCallBackFunc();
    void CancelCallBackFunc() { removeFromParent(); }
    void cofirmName(const std::string& name);
    void createNickName(const std::string& name);
    void _onNickSuccess(const CReadNetData& packet);
    void _onModifyNameSuccess(const CReadNetData& packet);
    void onClose() { removeFromParent(); }

    InputTextField* m_pInput = nullptr;
    std::vector<std::string> m_vecNames;
    std::size_t m_nIndex = 0;
};
