#include "engine/base/Object.h"

#include "engine/base/Census.h"

#include <cxxabi.h>
#include <unordered_set>

namespace
{
// Never destroyed: static objects that end after it still ask for it.
std::vector<Object*>& pool()
{
    static auto& objects = *new std::vector<Object*>;
    return objects;
}

bool draining = false;
// The living objects that were pooled since `beginCensus`. Null before that, and on other threads, whose
// objects are never pooled.
thread_local std::unordered_set<const Object*>* counted = nullptr;

std::string classOf(const Object& object)
{
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(typeid(object).name(), nullptr, nullptr, nullptr), std::free);
    return name ? name.get() : typeid(object).name();
}
}

Object::~Object()
{
    if (counted) counted->erase(this);
    if (m_pooled) std::replace(pool().begin(), pool().end(), this, static_cast<Object*>(nullptr));
}

void Object::destroy()
{
    expire();
    m_references = 1;   // calls in its destructor may retain and release it
    delete this;
}

Object* Object::autorelease()
{
    if (counted) counted->insert(this);
    ++m_pooled;
    pool().push_back(this);
    return this;
}

void drainPool()
{
    if (draining) return;
    draining = true;
    auto& objects = pool();
    for (std::size_t i = 0; i < objects.size(); ++i)   // destructors may add more
        if (Object* object = std::exchange(objects[i], nullptr))
        {
            --object->m_pooled;
            object->release();
        }
    objects.clear();
    draining = false;
}

void beginCensus()
{
    if (!counted) counted = new std::unordered_set<const Object*>;
}

Census takeCensus()
{
    Census census;
    if (counted)
        for (const Object* object : *counted) ++census[classOf(*object)];
    return census;
}
