#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/base/Handler.h"
#include "engine/scene/Scheduler.h"

class Action;
class Program;
class Touch;

// An element of the scene: a place, children that follow it, and what it draws.
//
// Children are drawn by z-order, equal ones in order of arrival; negative ones before the node's own `draw`,
// the others after it. All world points are design points, whatever the scene's own transform.
class Node : public Object
{
public:
    static constexpr int NoTag = -1;

    static Node* create();
    Node();
    ~Node() override;
    virtual bool init() { return true; }

    // Tree
    void addChild(Node* child) { addChild(child, child->m_zOrder, child->m_tag); }
    void addChild(Node* child, int zOrder) { addChild(child, zOrder, child->m_tag); }
    virtual void addChild(Node* child, int zOrder, int tag);
    virtual void removeChild(Node* child, bool cleanup = true);
    void removeChildByTag(int tag, bool cleanup = true);
    virtual void removeAllChildren(bool cleanup = true);
    // With cleanup the timers and actions of the whole subtree end; without it they wait for the next entry.
    void removeFromParent(bool cleanup = true);
    virtual void reorderChild(Node* child, int zOrder);   // puts it last among its equals
    Node* getChildByTag(int tag) const;                   // the first one, or null
    std::vector<RefPtr<Node>> getChildren();              // a list of its own, in the order of drawing
    int getChildrenCount() const { return int(m_children.size()); }
    Node* getParent() const { return m_parent; }

    // Life: the base functions enter and leave with all children.
    virtual void onEnter();
    virtual void onExit();
    bool isRunning() const { return m_running; }
    void cleanup();

    // Place
    virtual void setPosition(Point position);
    void setPosition(float x, float y) { setPosition(Point{x, y}); }
    virtual void setPositionX(float x) { setPosition(Point{x, m_position.y}); }
    virtual void setPositionY(float y) { setPosition(Point{m_position.x, y}); }
    Point getPosition() const { return m_position; }
    float getPositionX() const { return m_position.x; }
    float getPositionY() const { return m_position.y; }
    virtual void setAnchorPoint(Point anchor);
    Point getAnchorPoint() const { return m_anchor; }
    Point getAnchorPointInPoints() const;
    virtual void setContentSize(Size size);
    virtual const Size& getContentSize() const { return m_contentSize; }
    virtual void setScale(float scale);
    void setScaleX(float scale);
    void setScaleY(float scale);
    float getScale() const { return m_scaleX; }
    float getScaleX() const { return m_scaleX; }
    float getScaleY() const { return m_scaleY; }
    virtual void setRotation(float degrees);   // clockwise
    float getRotation() const { return m_rotation; }
    // When set, the unscaled node's lower left corner stands at its position, whatever the anchor.
    void setIgnoreAnchorForPosition(bool ignore);

    // Look. Opacity and colour act on the node alone and mean nothing to a plain one.
    void setVisible(bool visible) { m_visible = visible; }
    virtual bool isVisible() const { return m_visible; }
    bool isShown() const;   // it and all its ancestors are visible
    virtual void setOpacity(int opacity) {}
    virtual int getOpacity() const { return 255; }
    virtual void setColor(Color3 color) {}
    virtual Color3 getColor() const { return White; }
    virtual void setProgram(Program* program);   // for itself only; null: the standard one
    Program* getProgram() const { return m_program; }

    void setZOrder(int zOrder);
    int getZOrder() const { return m_zOrder; }
    void setTag(int tag) { m_tag = tag; }
    int getTag() const { return m_tag; }
    virtual void setUserData(void* data) { m_userData = data; }   // never owned; unused
    virtual void* getUserData() const { return m_userData; }

    // Geometry
    virtual Rect boundingBox() const;        // in the parent's space
    const Transform& getTransform() const;   // to the parent's space
    const Transform& getWorldTransform() const;
    Point toNodeSpace(Point world) const;
    Point toNodeSpaceFromAnchor(Point world) const;
    Point toWorldSpace(Point inNode) const;
    Point toNodeSpace(const Touch* touch) const;

    // Drawing
    virtual void visit();   // the node with its children
    virtual void draw() {}

    // Actions; those of a node outside the scene wait for its entry.
    Action* runAction(Action* action);
    void stopAllActions();
    void stopActionByTag(int tag);
    Action* getActionByTag(int tag) const;

    // Timers and actions of the whole subtree stand still until it enters a scene again.
    void pause();
    bool isTicking() const { return m_running && !m_paused; }

    // Timers; they stand still while the node is outside the scene.
    template <class Owner, class Result, class... Arguments>
    void schedule(
        Result (Owner::*tick)(Arguments...), float interval = 0, int repeat = Scheduler::Forever,
        float delay = 0)
    {
        Scheduler::get().schedule({static_cast<Owner*>(this), tick}, interval, repeat, delay, this);
    }
    template <class Owner, class Result, class... Arguments>
    void scheduleOnce(Result (Owner::*tick)(Arguments...), float delay)
    {
        schedule(tick, delay, 0);
    }
    template <class Owner, class Result, class... Arguments>
    void unschedule(Result (Owner::*tick)(Arguments...))
    {
        Scheduler::get().cancel(this, MethodKey(tick));
    }
    void scheduleUpdate();   // `update` in every frame
    void unscheduleUpdate();
    void unscheduleAll();

protected:
    // Changes whenever the node's place in the world does, so that what is computed from it can be kept.
    unsigned getWorldStamp() const { return m_worldStamp; }

    // For `draw` and `visit`, in the node's own space.
    void fillRect(const Rect& rect, Color4 color) const;
    void drawLine(Point from, Point to, Color4 color) const;

private:
    friend class Scene;

    void enterChild(Node* child);
    static void exitChild(Node* child);
    static void detach(Node* child, bool cleanup);
    void sortChildren();
    void visitChildren(bool behind);   // those with a negative z-order, or the others
    void refreshWorld() const;
    void makeWorld(unsigned parentStamp) const;
    void markMoved() { m_transformStale = m_worldStale = true; }

    Node* m_parent = nullptr;
    std::vector<RefPtr<Node>> m_children;
    bool m_unsorted = false;
    bool m_running = false;
    bool m_visible = true;
    bool m_ignoreAnchor = false;
    bool m_leaving = false;   // its onExit runs
    bool m_paused = false;
    bool m_isWorld = false;   // a scene: its own transform belongs to the projection
    mutable bool m_transformStale = true, m_worldStale = true;
    mutable unsigned m_worldStamp = 0, m_parentStamp = 0;
    int m_zOrder = 0;
    unsigned m_arrival = 0;
    int m_tag = NoTag;
    Point m_position, m_anchor;
    Size m_contentSize;
    float m_scaleX = 1, m_scaleY = 1, m_rotation = 0;
    mutable Transform m_transform, m_world;
    RefPtr<Program> m_program;
    void* m_userData = nullptr;
};

// What `put` gives back: sets the properties of the new child one after another, and is that child.
template <class T>
class Placed
{
public:
    explicit Placed(T* node) : m_node(node) {}

    Placed& at(float x, float y)
    {
        return set([&] { m_node->setPosition(Point{x, y}); });
    }
    Placed& at(Point position) { return at(position.x, position.y); }
    Placed& center(float x = 0, float y = 0)   // in the middle of its parent, or so far from it
    {
        return set([&] {
            Size room = m_node->getParent()->getContentSize();
            m_node->setIgnoreAnchorForPosition(false);
            m_node->setAnchorPoint({0.5f, 0.5f});
            m_node->setPosition(Point{room.width / 2 + x, room.height / 2 + y});
        });
    }
    Placed& anchor(float x, float y)
    {
        return set([&] { m_node->setAnchorPoint({x, y}); });
    }
    Placed& size(float width, float height)
    {
        return set([&] { m_node->setContentSize({width, height}); });
    }
    Placed& scale(float factor)
    {
        return set([&] { m_node->setScale(factor); });
    }
    Placed& rotation(float degrees)
    {
        return set([&] { m_node->setRotation(degrees); });
    }
    Placed& tag(int tag)
    {
        return set([&] { m_node->setTag(tag); });
    }
    Placed& z(int zOrder)
    {
        return set([&] { m_node->setZOrder(zOrder); });
    }
    Placed& color(Color3 color)
    {
        return set([&] { m_node->setColor(color); });
    }
    Placed& opacity(int opacity)
    {
        return set([&] { m_node->setOpacity(opacity); });
    }
    Placed& visible(bool visible)
    {
        return set([&] { m_node->setVisible(visible); });
    }

    // Of widgets
    Placed& priority(int touchPriority)
    {
        return set([&] { m_node->setTouchPriority(touchPriority); });
    }
    template <class Owner, class Function>
    Placed& click(Owner* owner, Function function)
    {
        return set([&] { m_node->setClick({owner, function}); });
    }

    operator T*() const { return m_node; }
    T* operator->() const { return m_node; }

private:
    template <class Change>
    Placed& set(Change change)
    {
        if (m_node) change();
        return *this;
    }

    T* m_node;
};

// Adds a child and places it: put(this, Sprite::create("x.png")).at(10, 20).z(1). Passes over a null child,
// so that an element whose picture is missing is simply not there.
template <class T>
Placed<T> put(Node* parent, T* child)
{
    if (child) parent->addChild(child);
    return Placed<T>(child);
}
