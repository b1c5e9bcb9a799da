#pragma once

#include "ui/Shell/notes/NoticeWindow.h"

// A rich text from the server. Nothing behind it can be touched.
class GameTip : public NoticeWindow
{
public:
    static GameTip* create(const std::string& text);
    bool init(const std::string& text);
};

// The server writes such a text as "\U48\U69". Whatever stands between the escapes is dropped.
std::string decodeEscapes(const std::string& escaped);
