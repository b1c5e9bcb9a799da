#pragma once

#include <pthread.h>

#include <condition_variable>
#include <deque>
#include <mutex>
#include <optional>
#include <string>

#include "net/INetListener.h"
#include "net/NetData.h"

// The TCP connection to the game server. A worker thread connects, receives and cuts the bytes into packets;
// once a frame, update sends what is queued and tells the listener of the connection and of the packets.
class NetClient
{
public:
    // Packets, and the loss of the connection behind them, wait until the listener is ready. `patience`:
    // after so many seconds without progress it gives the connection up.
    explicit NetClient(
        INetListener* listener, bool (*isReady)() = [] { return true; }, int patience = 60)
        : m_listener(listener),
          m_isReady(isReady),
          m_patience(patience)
    {}
    ~NetClient() { endWorker(); }

    // Begins to connect to a dotted address. Returns 0, or the error for which no worker could start.
    int connectServer(const char* address, int port);

    // Sends nothing for a second when connected. Otherwise a worker that still runs connects anew.
    void startup();
    void Close();
    bool isRuning();   // connected

    void update(float dt);

    // Queues a frame for the next update; false when there is no connection or no room.
    bool sendData(const char* bytes, unsigned length);

    // For whoever runs the frames in step with the server.
    struct Traffic
    {
        int port = 0;   // this side's; 0 without a connection
        uint64_t sent = 0, received = 0;
        bool changing = false;   // the worker is making a connection, or ending one
    };
    Traffic getTraffic();

    int getRecvCachePackCount();   // packets that wait for update
    int getErrorCode();            // the system's last error on this thread; unused

private:
    enum State   // what the worker does next
    {
        Closed,
        Creating,
        Connecting,
        Receiving,
        Ending,
    };
    enum Status   // what update has to report; any other value is the code of a connection that is over
    {
        Nothing = 1,
        CreateFailed = 101,
        ConnectFailed = 103,
        Connected = 104,
    };

    void interrupt(State next);
    void fail(State step, int status);
    void endWorker();
    State state();
    int takeStatus();
    void sendBuffer();
    void recvBuffer();
    bool hasPackets();

    // The worker's steps.
    void work();
    void Create();
    void Connect();
    void Recv();
    void cut(const char* bytes, int count);
    bool waitFor(short event);
    void advance(State step, State next, Status status);

    // The main thread's.
    INetListener* m_listener;
    bool (*const m_isReady)();
    const int m_patience;
    pthread_t m_thread;
    bool m_started = false;
    std::string m_sendBuffer;
    int64_t m_lastSent = 0, m_silentUntil = 0;
    std::deque<NetData> m_taken;   // packets that it has yet to hand over, before those that are shared

    // The worker's.
    std::string m_address;
    int m_port = 0;
    int m_lengthByte = -1;   // the first byte of a packet's length, while the second has yet to come
    std::optional<NetData> m_incomplete;

    // Shared. The worker alone opens and closes the socket; the main thread uses it under the mutex, for
    // calls that never wait.
    std::mutex m_mutex;
    std::condition_variable m_interrupted;
    State m_state = Closed;
    int m_status = Nothing;
    int m_socket = -1;
    Traffic m_traffic;
    std::deque<NetData> m_packets;
};
