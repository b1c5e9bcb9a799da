#pragma once

#include "engine/text/Label.h"
#include "engine/text/NumberLabel.h"

// The texts and numbers that can be seen on a node, in the order of drawing.
inline std::vector<std::string> shownTexts(Node* node)
{
    std::vector<std::string> texts;
    if (!node->isVisible()) return texts;
    if (auto* label = dynamic_cast<Label*>(node)) texts.push_back(label->getText());
    if (auto* number = dynamic_cast<NumberLabel*>(node)) texts.push_back(number->getText());
    for (Node* child : node->getChildren())
        for (std::string& text : shownTexts(child)) texts.push_back(std::move(text));
    std::erase(texts, "");
    return texts;
}

// The first label that says just that; null when there is none.
inline Label* findLabel(Node* node, const std::string& text)
{
    if (auto* label = dynamic_cast<Label*>(node); label && label->getText() == text) return label;
    for (Node* child : node->getChildren())
        if (Label* label = findLabel(child, text)) return label;
    return nullptr;
}
