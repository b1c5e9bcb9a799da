#include "benches/Bench.h"
#include "engine/scene/Director.h"
#include "engine/text/Label.h"

// 200 labels that all change their text in every frame, against the usual way: the letters are at hand, and
// are copied into a picture of the text's size, which goes to the graphics card.
namespace
{
constexpr int Count = 200, FontSize = 18;

std::string textOf(int label, int frame)
{
    return "HP " + std::to_string(10000 + label * 37 + frame % 997) + " / 99999";
}

struct Labels
{
    RefPtr<Scene> scene = Scene::create();
    std::vector<Label*> labels;
    int frame = 0;

    Labels()
    {
        for (int i = 0; i < Count; ++i)
            labels.push_back(put(scene.get(), Label::create(textOf(i, 0), "Arial", FontSize))
                                 .at(float(i % 8) * 120, float(i / 8) * 25));
        Renderer::get().setDry(true);
    }
    void run()
    {
        ++frame;
        for (int i = 0; i < Count; ++i) labels[i]->setText(textOf(i, frame));
        Renderer::get().beginFrame();
        scene->visit();
        Renderer::get().endFrame();
    }
};

struct Pictures
{
    LetterPicture letters[128];
    int advances[128];
    std::vector<RefPtr<Texture>> textures;
    int frame = 0;

    Pictures()
    {
        for (char32_t c = 32; c < 128; ++c)
        {
            letters[c] = Font::get().draw(c, FontSize);
            advances[c] = Font::get().getAdvance(c, FontSize);
        }
        int width = int(measureText(textOf(0, 0), "Arial", FontSize).width);
        std::vector<uint32_t> clear(width * FontSize);
        for (int i = 0; i < Count; ++i)
            textures.push_back(Texture::create(clear.data(), PixelFormat::RGBA8888, width, FontSize));
    }
    void run()
    {
        ++frame;
        for (int i = 0; i < Count; ++i)
        {
            Texture& texture = *textures[i];
            int width = texture.getWidth(), x = 0;
            std::vector<uint32_t> pixels(width * FontSize);
            for (char c : textOf(i, frame))
            {
                const LetterPicture& letter = letters[int(c)];
                uint32_t* corner =
                    &pixels[(FontSize - 3 - letter.top) * width + x + std::max(letter.left, 0)];
                for (int row = 0; row < letter.height; ++row)
                    for (int column = 0; column < letter.width; ++column)
                        corner[row * width + column] =
                            letter.coverage[row * letter.width + column] * 0x01010101u;
                x += advances[int(c)];
            }
            texture.replace(pixels.data(), 0, 0, width, FontSize);
        }
    }
};

Bench texts("texts", 1.5, [] {
    return Comparison{
        [labels = std::make_shared<Labels>()] { labels->run(); },
        [pictures = std::make_shared<Pictures>()] { pictures->run(); }};
});
}
