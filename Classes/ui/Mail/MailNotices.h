#pragma once

#include "common/Notices.h"

// When these come, `CMailBoxModel` is up to date.
namespace MailNotice
{
constexpr UiNotice::Id AttachmentTaken{113};
constexpr UiNotice::Id AttachmentsTaken{114};   // all of one mail
}
