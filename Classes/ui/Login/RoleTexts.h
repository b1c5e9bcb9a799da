#pragma once

#include "ui/Login/LoginTexts.h"

// The texts of the role screens and of the name dialog.
namespace RoleText
{
enum : int
{
    NameHint = 1779,
    NameEmpty = 1781,
    Renamed = 1782,
    BeforeName = 1783,
    AfterName = 1784,
    Create = 1798,
    Back = 1799,
    ChooseSex = 1800,
    ChooseClass = 1801,
    Start = 1802,
    Delete = 1803,
    NewRole = 1804,
    EnterRefused = 1806,
    Deleted = 1808,
    BackToLogin = 1809,
    DeleteTitle = 1810,
    DeleteWarning = 1811,
    TypeTheWord = 1812,
    ThenConfirm = 1813,
    WordPlaceholder = 1814,
    WrongWord = 1815,
};
}
