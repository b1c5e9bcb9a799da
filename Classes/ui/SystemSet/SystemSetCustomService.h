#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;
class InputTextField;

// A question or an answer as the server keeps it: "its date #its words".
struct ServiceLetter
{
    explicit ServiceLetter(const std::string& kept);

    std::string header, body;   // without a "#" each is the whole
};

// Sends a question to the customer service, and shows the earlier ones with their answers.
class SystemSetCustomService : public ScreenFrame
{
public:
    static SystemSetCustomService* create();
    bool init() override;

private:
    struct Exchange
    {
        std::string question, answer;   // the second is empty so long as there is none
    };

    void addInput();
    void addButton(int caption, float x, Handler<UIGButton*> click);
    void send();
    void onAnswers(const CReadNetData& packet);
    void showExchanges();

    std::vector<Exchange> m_exchanges;   // the oldest first
    InputTextField* m_input = nullptr;
    Node* m_answers = nullptr;
};
