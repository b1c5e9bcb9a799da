#pragma once

#include "engine/scene/Scene.h"

// Shows the engine and the widgets at work, a page for each of their facilities. It begins with the list of
// all pages, to which a tap on the title leads back.
class Gallery : public Scene
{
public:
    static Gallery* create();
    bool init() override;
    void showList();

private:
    void show(const std::string& title, const std::function<void(Node*)>& fill);

    Node* m_page = nullptr;
};

// static GalleryPage labels("labels", [](Node* page) { put(page, ...); });
// The page is 960 x 600 points; the title stands above it.
struct GalleryPage
{
    GalleryPage(const char* title, void (*fill)(Node* page));
};
