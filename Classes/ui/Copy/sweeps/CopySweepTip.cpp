/*
 * Builds a column of radio rows and keeps the index of the chosen one. A tap and a call from
 * outside both go through choose, which moves the point, recolours the names and then calls the
 * owner's handler.
 */
#include "ui/Copy/sweeps/CopySweepTip.h"

#include "common/Texts.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/Copy/sweeps/SweepWindow.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Line.h"

CopySweepTip* CopySweepTip::create(const std::vector<Option>& options, float indent)
{
    return created(new CopySweepTip, options, indent);
}

bool CopySweepTip::init(const std::vector<Option>& options, float indent)
{
    if (!Column::init(10, Align::Left)) return false;
    append(label(text(SweepText::HowOften), 20, Biscuit));
    for (const Option& option : options) addOption(option, indent);
    // No handler can be set yet, so the owner does not hear of this first choice and has to read
    // getChosen itself.
    choose(Usual);
    return true;
}

void CopySweepTip::addOption(const Option& option, float indent)
{
    Sprite* radio = orRoom(Sprite::create("RadioButton.png"), {40, 41});
    Node* point = put(radio, Sprite::create("RadioButtonPoint.png")).center();
    Label* name = label(option.name, 20);
    Node* gap = Placed(Node::create()).size(indent, radio->getContentSize().height);

    UIGButton* row = UIGButton::create(Line::create({gap, radio, name, label(option.note, 20, SweepGain)}));
    row->setTouchScale(1);
    // The index is taken before the row is stored, so the first row gets 0 and matches its place
    // in m_rows.
    row->setClick({this, [this, index = int(m_rows.size())] { choose(index); }});
    append(row);
    m_rows.push_back({point, name});
}

void CopySweepTip::choose(int index)
{
    m_chosen = index;
    for (int i = 0; i < int(m_rows.size()); ++i)
    {
        Placed(m_rows[i].point).visible(i == index);
        m_rows[i].name->setColor(i == index ? Biscuit : Taupe);
    }
    // Called even if the row was chosen already, which lets an owner refresh itself by choosing
    // again.
    m_click();
}
