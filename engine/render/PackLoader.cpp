/*
 * Decodes pictures on a detached thread and hands them to the main thread. `read` queues a request
 * under the mutex; the worker takes all that are due in one batch, decodes them without the lock
 * and posts each result to the scheduler. Coming back for the next batch marks the last one as
 * handed over, which is what `finish` waits for.
 */
#include "engine/render/PackLoader.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/files/Files.h"
#include "engine/render/Image.h"
#include "engine/render/ImagePack.h"
#include "engine/scene/Scheduler.h"

#include <thread>

PackLoader& PackLoader::get()
{
    // Never deleted, since the detached thread uses it until the process ends.
    static auto& loader = *new PackLoader;
    return loader;
}

PackLoader::PackLoader()
{
    std::thread(&PackLoader::work, this).detach();
}

void PackLoader::read(const std::string& pack, const std::string& name, OnRead onRead)
{
    std::lock_guard lock(m_mutex);
    m_requests.push_back({pack, name, std::move(onRead), m_delay ? clockTicks() + m_delay : 0});
    m_hasRequests.notify_one();
}

void PackLoader::finish()
{
    std::unique_lock lock(m_mutex);
    m_hasRequests.notify_one();   // a delayed picture may be due by now
    m_finished.wait(lock, [this] { return !isNextDue() && !m_reading; });
}

bool PackLoader::isNextDue() const
{
    // Looks at the front alone: requests keep their order, and one that is due waits behind one
    // that is not.
    return !m_requests.empty() && m_requests.front().due <= clockTicks();
}

std::vector<PackLoader::Request> PackLoader::takeRequests()
{
    std::unique_lock lock(m_mutex);
    m_reading = false;
    m_finished.notify_all();
    m_hasRequests.wait(lock, [this] { return isNextDue(); });
    m_reading = true;
    std::vector<Request> due;
    for (; isNextDue(); m_requests.pop_front()) due.push_back(std::move(m_requests.front()));
    return due;
}

void PackLoader::work()
{
    for (;;)
    {
        // Most requests are for the same pack as the one before.
        std::string file;
        // Lives for one batch, so no pack stays in memory while the thread waits for requests.
        std::unique_ptr<unsigned char[]> data;
        ImagePack pack({});
        for (Request& request : takeRequests())
        {
            if (request.pack != file)
            {
                unsigned long size = 0;
                file = request.pack;
                data.reset(Files::get().getFileData(file.c_str(), "rb", &size));
                // A pack that can't be read becomes an empty one, so each of its pictures is
                // logged and answered with null.
                pack = ImagePack({data.get(), data ? size : 0});
            }
            auto image = std::make_shared<Image>();
            const ImagePack::Entry* entry = pack.find(request.name);
            if (!entry) logLine("%s has no picture %s", file.c_str(), request.name.c_str());
            if (!entry || !image->init(entry->image.data(), entry->image.size(), request.name))
                image = nullptr;
            // The lambda shares the image, which therefore lives until `onRead` has returned.
            runOnMainThread([image, onRead = std::move(request.onRead)] { onRead(image.get()); });
        }
    }
}
