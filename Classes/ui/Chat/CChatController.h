#pragma once

#include "ui/Chat/CChatModel.h"

// Opens and closes the views of the chat, and keeps what they show.
class CChatController
{
public:
    static CChatController* getInstance();

    CChatModel* getChatModel() { return &m_model; }

private:
    CChatModel m_model;
};
