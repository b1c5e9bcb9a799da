/*
 * Builds the pictures and texts that stand for a player's sex and class. The class name decides
 * which occupations are known, and the head icon asks for it first.
 */
#include "ui/Friends/PlayerLook.h"

#include "common/Texts.h"
#include "engine/scene/Sprite.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int Male = 1;
}

Sprite* createHeadIcon(int sex, int occupation)
{
    if (getClassName(occupation).empty()) return nullptr;
    // A sex other than 1 takes the female picture; sex 1 with occupation 2 gives
    // vipMaleHeadIcon2.png.
    const char* picture = sex == Male ? "vipMaleHeadIcon%d.png" : "vipFemaleHeadIcon%d.png";
    return orRoom(Sprite::create(formatText(picture, occupation)), {62, 69});
}

Label* createSexMark(int sex, int fontSize)
{
    return sex == Male ? label(text(FriendText::Male), fontSize, {0, 83, 104})
                       : label(text(FriendText::Female), fontSize, {221, 0, 130});
}

std::string getClassName(int occupation)
{
    constexpr int Names[] = {FriendText::FirstClass, FriendText::SecondClass, FriendText::ThirdClass};
    // Occupations count from 1: 3 reads Names[2], while 0 and 4 give an empty name.
    return occupation >= 1 && occupation <= int(std::size(Names)) ? text(Names[occupation - 1]) : "";
}
