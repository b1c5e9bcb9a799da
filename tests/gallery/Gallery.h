#pragma once

#include "engine/scene/Scene.h"

// Shows the engine at work, a page for each of its facilities. A tap on the title turns the page.
class Gallery : public Scene
{
public:
    static Gallery* create();
    bool init() override;
    void turnPage();

private:
    int m_shown = -1;
    Node* m_page = nullptr;
};

// static GalleryPage labels("labels", [](Node* page) { put(page, ...); });
// The page is 960 x 600 points; the title stands above it.
struct GalleryPage
{
    GalleryPage(const char* title, void (*fill)(Node* page));
};
