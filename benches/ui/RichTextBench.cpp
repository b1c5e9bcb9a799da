#include "benches/Bench.h"
#include "engine/base/Object.h"
#include "engine/text/Label.h"
#include "ui/RichText/MultiFunctionalMessage.h"

// 100 chat lines whose characters are measured and wrapped, against making labels of the same pieces.
namespace
{
constexpr int Lines = 100;

Bench richText("rich text", 4, [] {
    return Comparison{
        [] {
            for (int i = 0; i < Lines; ++i)
            {
                MultiFunctionalMessage* message = MultiFunctionalMessage::create();
                message->setRectWidth(510);
                message->setFont("Arial", 22);
                message->appendString("Cần 2 người #color[FF0000]đi phụ bản#color[FFFFFF], mua [Thanh Long "
                                      "Kiếm#1234] giá cao, 有人要买吗？价格可以商量");
            }
            drainPool();
        },
        [] {
            for (int i = 0; i < Lines; ++i)
            {
                Node* message = Node::create();
                for (const char* piece :
                     {"Cần 2 người ", "đi phụ bản", ", mua ", "[Thanh Long Kiếm]", " giá cao, ",
                      "有人要买吗？价格可以商量"})
                    put(message, Label::create(piece, "Arial", 22)).at(0, 0);
            }
            drainPool();
        }};
});
}
