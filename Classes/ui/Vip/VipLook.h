#pragma once

#include "ui/Mall/OfferPieces.h"

class TabRow;

// What the pages of the VIP window have in common.

inline constexpr Color3 VipGold{255, 210, 1};

Label* strokedLabel(const std::string& text, int fontSize, Color3 color = Cream);
TabRow* putVipTabs(Node* page, int firstCaption, int secondCaption, Handler<int> click);
UIGButton* strokedButton(const std::string& text, Handler<UIGButton*> click);   // unused
// `glow` leads from the button's middle to its glow.
void putGlowingButton(
    Node* page, const std::string& text, Handler<UIGButton*> click, Point place, Point glow = {-1.5f, 2});

// Unused.
// Questions without a title. The second one leads to payment.
void askVipQuestion(const std::string& question, Handler<Object*> ok);
void offerPayment(Object* owner, const std::string& question);
