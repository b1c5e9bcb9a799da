/*
 * Draws a picture as a grid of three by three quads, so that its borders keep their width while
 * the middle stretches. The `create` functions lead to `createWithFrame`, which sets the frame and
 * remembers the middle. `draw` turns that middle into cuts along both sides, as parts of the node
 * and of the picture, and takes each quad's corners from them.
 */
#include "engine/scene/NineSlice.h"

#include "engine/render/SpriteSheets.h"

namespace
{
// Where the slices begin and end along one side, as parts of the node and of the picture.
struct Cuts
{
    Cuts(float firstBorder, float lastBorder, float picture, float node)
    {
        // Borders that don't fit shrink together: two of 20 on a node of 30 give 30 / 40 = 0.75,
        // so 15 each and nothing between them. The 1 keeps the divisor above 0 when there are no
        // borders.
        float shrink = std::min(1.0f, node / std::max(firstBorder + lastBorder, 1.0f));
        inNode = {0, firstBorder * shrink / node, 1 - lastBorder * shrink / node, 1};
        inPicture = {0, firstBorder / picture, 1 - lastBorder / picture, 1};
    }
    std::array<float, 4> inNode, inPicture;
};
}

NineSlice* NineSlice::create(const std::string& file)
{
    return createWithFrame(SpriteFrame::create(file));
}

NineSlice* NineSlice::create(const std::string& file, const Rect& rect, const Rect& middle)
{
    return createWithFrame(SpriteFrame::create(file, rect), middle);
}

NineSlice* NineSlice::createWithFrameName(const std::string& name)
{
    SpriteFrame* frame = SpriteSheets::get().need(name);
    if (!frame) return nullptr;
    const Rect whole{0, 0, frame->originalSize.width, frame->originalSize.height};
    // An edge that the sheet has cut off belongs to the border, too.
    if (frame->getPlaceInWhole() != whole)
        frame = SpriteFrame::create(SpriteSheets::get().cutOut(name), whole);
    return createWithFrame(frame);
}

NineSlice* NineSlice::createWithFrame(SpriteFrame* frame, const Rect& middle)
{
    if (!frame) return nullptr;
    NineSlice* slices = created(new NineSlice);
    slices->setFrame(frame);
    slices->m_middle = middle;
    return slices;
}

void NineSlice::draw()
{
    Size picture = getPictureSize(), size = getContentSize();
    if (!getTexture() || picture.width <= 0 || picture.height <= 0 || size.width <= 0 || size.height <= 0)
        return;

    // Without a given middle the thirds are worked out at each draw, from the present picture: 30
    // x 60 gives a middle at 10, 20 of size 10 x 20.
    Rect middle = m_middle;
    if (middle == Rect{})
        middle = {picture.width / 3, picture.height / 3, picture.width / 3, picture.height / 3};
    Cuts columns(middle.x, picture.width - middle.right(), picture.width, size.width);
    // Rows run from the bottom up while the middle is measured from the top, so `middle.y` is the
    // last border here.
    Cuts rows(picture.height - middle.top(), middle.y, picture.height, size.height);

    // Stretches the whole picture to the node's size, so that the cuts can be given as parts from
    // 0 to 1.
    Transform stretch{size.width / picture.width, 0, 0, size.height / picture.height, 0, 0};
    Quad whole = makeQuad(getWorldTransform() * stretch);
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 3; ++x)
        {
            auto corner = [&](int column, int row) {
                return whole.at(
                    {columns.inNode[column], rows.inNode[row]},
                    {columns.inPicture[column], rows.inPicture[row]});
            };
            Renderer::get().add(
                {corner(x, y), corner(x + 1, y), corner(x, y + 1), corner(x + 1, y + 1)}, getTexture(),
                getProgram(), getBlend());
        }
}
