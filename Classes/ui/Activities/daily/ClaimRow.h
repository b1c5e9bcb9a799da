#pragma once

#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/Caption.h"

class UIGButton;

// A day's goods after their caption, and then a button to take them, a stamp, or nothing.
class ClaimRow : public Node
{
public:
    enum Status
    {
        NotReached,
        Ready,
        Taken
    };
    struct Spot   // of a lower left corner
    {
        float x = 0;                   // 0: where the caption ends
        std::optional<float> y = {};   // in the row's middle without one
    };
    struct Look
    {
        Size size;
        TextStyle caption;
        Spot captionAt, goodsAt, buttonAt, stampAt;
        RewardLayout goods;
        int buttonText;
        TextStyle button;
    };

    static ClaimRow* create(
        const Look& look, const std::string& caption, const std::vector<_ComRewardInfo>& goods,
        Handler<> take);
    bool init(
        const Look& look, const std::string& caption, const std::vector<_ComRewardInfo>& goods,
        Handler<> take);

    bool setStatus(Status status);   // false when it has that one already
    UIGButton* getButton() const { return m_button; }

private:
    template <class T>
    Placed<T> place(T* piece, Spot spot);

    Status m_status = NotReached;
    UIGButton* m_button = nullptr;
    Node* m_stamp = nullptr;
};
