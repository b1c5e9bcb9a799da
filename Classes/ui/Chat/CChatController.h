#pragma once

#include "ui/Chat/CChatModel.h"

class Node;

// Opens and closes the views of the chat, and keeps what they show.
class CChatController
{
public:
    static CChatController* getInstance();

    CChatModel* getChatModel() { return &m_model; }
    void changeWidgetViewPos();   // the bottom menu is about to fold or unfold

private:
    CChatModel m_model;
};

void createChat(Node* scene, bool inBattle);   // the small chat box
