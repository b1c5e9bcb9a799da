#pragma once

#include "common/Notices.h"

// The model is up to date by then.
namespace MailNotice
{
constexpr UiNotice::Id AttachmentTaken{113};
constexpr UiNotice::Id AttachmentsTaken{114};   // all of one mail
}
