#pragma once

#include <string>
#include <vector>

// What the pages of the mailbox ask of their window.
class CMailBoxViewDelegate
{
public:
    virtual void checkEMailCallBack(int mailId) = 0;   // opens it
    virtual void delEMailCallBack(int mailId) = 0;
    virtual void delAllEMailCallBack(const std::vector<int>& mailIds) = 0;
    virtual void checkboxEMailCallBack() = 0;   // deletes those that are marked; unused
    virtual void extractSingleMailCallBack(int mailId, int playerItemId) = 0;
    virtual void extractMailCallBack(int mailId) = 0;   // all its attachments
    virtual void extractAllCallBack() = 0;              // those of all mails
    virtual void replyEMailCallBack(std::string name) = 0;
    virtual void backEMailCallBack() = 0;   // to the inbox

protected:
    ~CMailBoxViewDelegate() = default;
};
