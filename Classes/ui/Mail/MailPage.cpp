/*
 * Lays out what the mailbox's pages share: the frame, the heading, the ruled paper, two captioned
 * rows and the buttons at the foot. addFrame comes first, since it records the heading's lower
 * edge, from which addLetter hangs both rows. addLetter then returns the places where a page puts
 * its own fields.
 */
#include "ui/Mail/MailPage.h"

#include "common/Texts.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
constexpr int Rules = 12;
constexpr float CaptionX = 32, BoxWidth = 230;
}

void MailPage::addFrame(const std::string& heading, TextStyle style, float drop)
{
    setContentSize(FrameSize);
    putBox(this, {0, 0, FrameSize.width, FrameSize.height}, "commonSmallBG.png").z(-2);
    m_headingY = put(this, label(heading, style.fontSize, style.color))
                     .anchor(0.5f, 1)
                     .at(FrameSize.width / 2, FrameSize.height - drop)
                     ->boundingBox()
                     .y;
}

MailPage::LetterPlaces MailPage::addLetter(const LetterLook& look)
{
    LetterPlaces places;
    Sprite* paper = orRoom(Sprite::createWithFrameName("bigBG.jpg"), {609, 354});
    places.paper = put(this, paper).anchor(0.5f, 0).at(FrameSize.width / 2, 80).z(-1)->boundingBox();
    // With MailForm's pitch of 26 the twelfth line stands 34 + 26 * 11 = 320 below the paper's
    // upper edge.
    for (int rule = 0; rule < Rules; ++rule)
        putSheetPicture(this, "space.png").at(0, places.paper.top() - 34 - look.rulePitch * rule);

    auto addCaption = [&](int textId, float y) {
        return put(this, label(text(textId), 25, look.captionColor))
            .anchor(0, 0)
            .at(CaptionX, y)
            ->boundingBox();
    };
    const Rect party = addCaption(look.party, m_headingY - 65);
    const Rect subject = addCaption(MailText::Subject, party.y - look.rowGap);
    // Both boxes start from the right edge of the first caption, so they line up even when the
    // subject's caption has another width.
    for (const Rect& row : {party, subject})
    {
        Placed box = put(this, NineSlice::createWithFrameName("inputBG.png")).anchor(0, 0);
        if (look.hasOwnBoxes)
            box.at(party.right() + 5, row.y - 5);
        else
            box.at(party.right() + 5, row.y - 3).size(BoxWidth, row.height + 6);
    }
    places.party = {party.right() + 15, party.y};
    places.subject = {party.right() + 15, subject.y};
    return places;
}

UIGButton* MailPage::addButton(int place, const std::string& caption, Handler<UIGButton*> click)
{
    // The frame is 653 wide, so the left button stands at 326.5 - 228 = 98.5 and the right one at
    // 356.5.
    return put(this, textButton(caption, std::move(click)))
        .at(FrameSize.width / 2 + (place == 0 ? -228 : 30), 15);
}
