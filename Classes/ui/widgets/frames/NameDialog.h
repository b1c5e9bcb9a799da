#pragma once

#include "common/Texts.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/texts/InputTextField.h"

// The base of dialogs of 590 x 380 that ask for the name of a player or an army:
//
//     bool ArmySearch::init()
//     {
//         return NameDialog::init({.title = text(ArmyText::Search), .prompt = ..., .whenEmpty = ...});
//     }
//     void ArmySearch::onName(const std::string& name)
//     {
//         ask(MessageId::SearchArmy, name);
//         close();
//     }
class NameDialog : public DialogFrame
{
public:
    struct Look
    {
        std::string title = {}, prompt = {}, placeholder = {};
        std::vector<std::string> hints = {};   // on the left under the field, each over the one before
        std::string whenEmpty = {};            // the box that OK shows without a name
        std::string whenEmptyTitle = text(Text::Notice);
        int titleSize = 35, fontSize = 20;
        int limit = InputTextField::PlayerName;
    };

    bool init(const Look& look);

protected:
    // Never an empty one; the dialog stays until it is closed.
    virtual void onName(const std::string& name) = 0;

private:
    void onOk();

    InputTextField* m_field = nullptr;
    std::string m_whenEmpty, m_whenEmptyTitle;
};

// A framed field for a name, for dialogs of another shape. The name begins so far inside the frame.
InputTextField* putNameField(
    Node* dialog, const Rect& frame, const std::string& placeholder, TextStyle style, float indent = 4);
// Where a tap opens the keyboard, if not in the frame. The area begins so far below the field.
void setTapArea(InputTextField* field, Size size, float below);
