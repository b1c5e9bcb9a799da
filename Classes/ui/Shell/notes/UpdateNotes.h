#pragma once

#include "net/HttpDownload.h"
#include "ui/Shell/notes/NoticeWindow.h"

struct _xmlNode;

struct NoticeItem
{
    std::string title, text;

    void parse(const _xmlNode* row);
};

struct NoticeContent
{
    std::string version;
    std::vector<NoticeItem> items;

    void parse(const _xmlNode* root);
};

// What is new in a version. It is unseen until the notes have been downloaded, and goes if they can't be.
class UpdateNotes : public NoticeWindow, public IHttpDownloadListener
{
public:
    static UpdateNotes* create(const std::string& version);
    bool init(const std::string& version);
    static std::string getAddress(const std::string& version);

    bool covers(const Touch* touch) const override { return getCloseButton() && touch->isOn(this); }
    void onDownloadCompleted() override;
    void onDownloadFailed() override { close(); }
};
