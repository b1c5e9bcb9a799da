#include "engine/base/Object.h"

namespace
{
// Never destroyed: static objects that end after it still ask for it.
std::vector<Object*>& pool()
{
    static auto& objects = *new std::vector<Object*>;
    return objects;
}

bool draining = false;
}

Object::~Object()
{
    if (m_pooled) std::replace(pool().begin(), pool().end(), this, static_cast<Object*>(nullptr));
}

void Object::destroy()
{
    expire();
    m_references = 1;   // its destructor may be held and let go, too
    delete this;
}

Object* Object::autorelease()
{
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
