#pragma once

#include "engine/base/Log.h"

#include <type_traits>
#include <utility>

// Lets weak pointers point at an object. A copy is an object of its own: nothing points at it yet.
class Trackable
{
public:
    Trackable() = default;
    Trackable(const Trackable&) {}
    Trackable& operator=(const Trackable&) { return *this; }

protected:
    ~Trackable() { expire(); }

    // From now on every weak pointer to this object reads null.
    void expire()
    {
        if (!m_life) return;
        m_life->alive = false;
        m_life->release();
        m_life = nullptr;
    }

private:
    template <class T>
    friend class WeakPtr;

    struct Life
    {
        int holders = 1;
        bool alive = true;
        void release()
        {
            if (--holders == 0) delete this;
        }
    };

    Life* life() const
    {
        if (!m_life) m_life = new Life;
        return m_life;
    }

    mutable Life* m_life = nullptr;
};

// Points at an object that somebody else owns, or at an interface of one, and reads null once that object is
// gone. Main thread only.
template <class T>
class WeakPtr
{
public:
    WeakPtr() = default;
    WeakPtr(T* object) : m_object(object), m_life(object ? lifeOf(object) : nullptr) { hold(); }
    WeakPtr(const WeakPtr& other) : m_object(other.m_object), m_life(other.m_life) { hold(); }
    WeakPtr(WeakPtr&& other) noexcept
        : m_object(std::exchange(other.m_object, nullptr)),
          m_life(std::exchange(other.m_life, nullptr))
    {}
    WeakPtr& operator=(WeakPtr other) noexcept
    {
        std::swap(m_object, other.m_object);
        std::swap(m_life, other.m_life);
        return *this;
    }
    ~WeakPtr()
    {
        if (m_life) m_life->release();
    }

    T* get() const { return m_life && m_life->alive ? m_object : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get() != nullptr; }
    bool operator==(const T* other) const { return get() == other; }

private:
    static Trackable::Life* lifeOf(T* object)
    {
        if constexpr (std::is_base_of_v<Trackable, T>)
            return object->Trackable::life();
        else
        {
            auto* owner = dynamic_cast<const Trackable*>(object);
            ASSERT(owner, "only an Object can be pointed at weakly");
            return owner ? owner->life() : nullptr;
        }
    }
    void hold()
    {
        if (m_life) ++m_life->holders;
    }

    T* m_object = nullptr;
    Trackable::Life* m_life = nullptr;
};
