/*
 * Fills the common name dialog with the texts for adding a friend and passes the entered name on
 * as a notice.
 */
#include "ui/Friends/addFriendView.h"

#include "ui/Friends/FriendMediator.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"

addFriendView* addFriendView::create()
{
    return created(new addFriendView);
}

bool addFriendView::init()
{
    return NameDialog::init(
        {.title = text(FriendText::AddTitle),
         .prompt = text(FriendText::AddPrompt),
         .placeholder = text(FriendText::NamePlaceholder),
         .hints = {text(FriendText::AddHint)},
         .whenEmpty = text(FriendText::NameMissing),
         .whenEmptyTitle = text(Text::Attention)});
}

void addFriendView::onName(const std::string& name)
{
    AddFriendRequest request{name, AddFriendRequest::FromDialog};
    // The request travels with the notice and is marked as coming from this dialog, which then
    // closes without waiting for an answer.
    notify(FriendNotice::Add, 0, request);
    close();
}
