#pragma once

#include "ui/widgets/lists/Column.h"

// The choice of how often to sweep: radio buttons under a heading, of which the second is chosen at first.
class CopySweepTip : public Column
{
public:
    struct Option
    {
        std::string name;
        std::string note = {};
    };

    static CopySweepTip* create(const std::vector<Option>& options, float indent = 0);
    bool init(const std::vector<Option>& options, float indent);

    void setClick(Handler<> click) { m_click = std::move(click); }
    void choose(int index);   // as a tap does
    int getChosen() const { return m_chosen; }

    static constexpr int Usual = 1;

private:
    void addOption(const Option& option, float indent);

    struct Row
    {
        Node *point, *name;
    };
    std::vector<Row> m_rows;
    int m_chosen = Usual;
    Handler<> m_click;
};
