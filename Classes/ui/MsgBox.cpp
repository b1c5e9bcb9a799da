/*
 * Each function here consists of a single NOT_BUILT call with a phrase for the window concerned.
 * The parameters have no names because none is read, and neither the handler for yes nor the one
 * for cancel is called from here.
 */
#include "ui/MsgBox.h"

#include "engine/base/Log.h"

void ShowMsgBox(
    const std::string&, const std::string&, MsgBox::EMSG_BOX_TYPE, bool, int, Handler<Object*>,
    Handler<Object*>, const char*, const char*, int, int, bool)
{
    NOT_BUILT("a message box");
}

void ShowMsgBox(
    Node*, const std::string&, MsgBox::EMSG_BOX_TYPE, bool, int, Handler<Object*>, Handler<Object*>,
    const char*, const char*, int, int, bool)
{
    NOT_BUILT("a message box with a picture");
}

void ShowMsgBoxWithTagAndScene(
    const std::string&, const std::string&, MsgBox::EMSG_BOX_TYPE, bool, int, Handler<Object*>,
    Handler<Object*>, const char*, const char*, Node*, int, int, int, int, bool)
{
    NOT_BUILT("a message box in its place");
}

void ShowDepositGold(const char*)
{
    NOT_BUILT("the question whether to buy gold");
}
