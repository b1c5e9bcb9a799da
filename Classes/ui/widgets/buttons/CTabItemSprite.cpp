#include "ui/widgets/buttons/CTabItemSprite.h"

CTabItemSprite* CTabItemSprite::create(Node* normal, Node* selected, Node* content, Node* disabled)
{
    CTabItemSprite* tab = created(new CTabItemSprite, normal, selected, disabled, Click());
    tab->setAnchorPoint({0, 0});
    tab->m_content = content;
    return tab;
}
