#include "ui/Updater/DownloadUI.h"

#include "common/text/Format.h"
#include "engine/java/Device.h"
#include "engine/render/Image.h"
#include "engine/scene/Director.h"
#include "engine/text/Label.h"
#include "game/world/World.h"
#include "ui/Updater/MsgTips.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

#include <cstdlib>
#include <ctime>

namespace
{
constexpr char FontName[] = "Thonburi";
constexpr Color3 Ember{255, 100, 0}, Cyan{0, 250, 250};
constexpr float PollSeconds = 0.3f;

constexpr int Pictures = 4;
constexpr int BackgroundTag = 980, PictureTag = 990, QuitBoxTag = 1111;

const char* textOf(eDownloadStatus status)
{
    switch (status)
    {
    case eDownloadStatus::None:
        break;
    case eDownloadStatus::Checking:
        return "Đang kiểm tra cập nhật tài nguyên...";
    case eDownloadStatus::Downloading:
        return "Đang cập nhật tài nguyên, vui lòng đợi...";
    case eDownloadStatus::Downloaded:
        return "Đã cập nhật";
    case eDownloadStatus::Failed:
        return "Cập nhật thất bại";
    case eDownloadStatus::Unzipping:
        return "Đang giải nén, vui lòng đợi ";
    case eDownloadStatus::Finished:
        return "Đang chạy...";
    }
    return "";
}
}

Scene* DownloadUI::scene()
{
    Scene* scene = Scene::create();
    scene->fitToView();
    put(scene, create());
    return scene;
}

DownloadUI::~DownloadUI()
{
    m_logic.reset();   // its thread may still be telling this screen something
}

bool DownloadUI::init()
{
    if (!Layer::init()) return false;
    setKeyEnabled(true);
    putPicture(this, "/@bg.jpg").tag(BackgroundTag);
    for (int i = 0; i < Pictures; ++i)
        putPicture(this, formatText("/@scroll%d.jpg", i)).tag(PictureTag + i).visible(false);
    addProgress();

    m_logic->setListener(this);
    if (!m_logic->initFilePath()) return true;
    m_logic->run();
    schedule(&DownloadUI::updateDownloadStatus, PollSeconds);
    schedule(&DownloadUI::updateDownloadSpeed, PollSeconds);
    addVersions();
    return true;
}

void DownloadUI::addProgress()
{
    const float middle = getContentSize().width / 2;
    const Rect frame = put(this, orRoom(Sprite::create("/@progressBG.png"), {620, 30}))
                           .at(middle, 100)
                           .anchor(0.5f, 0)
                           ->boundingBox();
    m_bar = putPicture(this, "/@progress.jpg", {612, 22});
    const Size size = m_bar->getContentSize();
    const float bottom = frame.middle().y - size.height / 2;
    m_bar->setPosition(middle - size.width / 2, bottom);
    m_fullWidth = size.width;
    m_bar->setTextureRect({0, 0, 0, size.height});

    auto add = [&](const std::string& text, int size, float x, float y) {
        return put(this, Label::create(text, FontName, size))
            .at(x, y)
            .anchor(0, 0)
            .color(Ember)
            .visible(false);
    };
    auto rightOf = [](Label* label) { return label->getPositionX() + label->getContentSize().width; };
    m_status = add(textOf(eDownloadStatus::Checking), 28, 0, 0);
    const Size status = m_status->getContentSize();
    const float y = bottom - status.height - 15;
    m_status->setPosition(middle - status.width + 20, y);
    m_dots = add(".", 28, 0, 0);
    m_count = add("(0/0) ", 26, middle + 50, y + 3);
    m_percent = add("0%   ", 28, rightOf(m_count) + 26, y + 3);
    m_speed = add("100kb/s", 28, rightOf(m_percent) + 10, y + 3);
    m_hint = Label::create("Để trải nghiệm tốt hơn, hãy dùng mạng 3G/WIFI", FontName, 28);
    put(this, m_hint).at(middle, y - 20).color(Cyan);
}

void DownloadUI::addVersions()
{
    auto add = [&](const std::string& text) {
        return put(this, Label::create(text, FontName, 26)).anchor(0, 0);
    };
    Label* client = add(formatText("Bin:%s", m_logic->getCodeVersion()));
    client->setPosition(5, getContentSize().height - client->getContentSize().height - 10);
    Label* resources = add("Res:");
    resources->setPosition(5, client->getPositionY() - resources->getContentSize().height - 2);
    const std::string version = m_logic->getResPackVerison();
    m_version = add(version.empty() ? "  " : version);
    m_version->setPosition(5 + resources->getContentSize().width, resources->getPositionY());
}

// Progress

void DownloadUI::updateDownloadStatus()
{
    if (m_logic->getDownloadStatus() != m_displayed) onSetDisplayStatus(m_logic->getDownloadStatus());

    const bool finished = m_displayed == eDownloadStatus::Finished;
    const bool unzipping = finished || m_displayed == eDownloadStatus::Unzipping;
    m_hint->setVisible(!unzipping);
    m_count->setVisible(!unzipping && m_logic->getDownloadCount() > 0);
    m_dots->setVisible(unzipping);
    if (unzipping)
    {
        if (m_picture < 0 && !finished) scheduleOnce(&DownloadUI::initChangeBG, 5);
        showUnzipProgress();
    }
    else
    {
        m_count->setText(formatText("(%d/%d)", m_logic->getCurrentCount(), m_logic->getDownloadCount()));
        if (const int percent = int(m_logic->getDownloadPercent()); percent >= 1) showPercent(percent);
    }
    if (finished)
    {
        showPercent(100);
        m_percent->setVisible(false);
    }
}

void DownloadUI::onSetDisplayStatus(eDownloadStatus status)
{
    m_displayed = status;
    m_percent->setVisible(true);
    m_status->setVisible(true);
    if (status != eDownloadStatus::None)
    {
        m_status->setText(textOf(status));
        const float x = getContentSize().width / 2 - m_status->getContentSize().width + 20;
        m_status->setPositionX(std::max(x, 5.0f));
    }
    if (status == eDownloadStatus::Finished) scheduleOnce(&DownloadUI::EnterGame, 0.5f);
}

void DownloadUI::showPercent(int percent)
{
    m_percent->setText(formatText("%d%%", percent));
    Rect part = m_bar->getTextureRect();
    part.width = m_fullWidth * percent / 100;
    m_bar->setTextureRect(part);
}

void DownloadUI::showUnzipProgress()
{
    const int percent = int(m_logic->getCurrZipNum() * 100.0 / m_logic->getZipTotallNum());
    if (percent >= 1 && percent <= 100) showPercent(percent);

    static constexpr const char* Dots[] = {".", ".", ".", "..", "..", "..", "...", "..."};
    m_dots->setText(Dots[m_dotsCounter++ % std::size(Dots)]);
    m_dots->setPosition(
        m_status->getPositionX() + m_status->getContentSize().width - 2, m_status->getPositionY());
}

void DownloadUI::updateDownloadSpeed()
{
    const bool transfers = m_displayed != eDownloadStatus::Checking &&
                           m_displayed != eDownloadStatus::Unzipping &&
                           m_displayed != eDownloadStatus::Finished &&
                           m_logic->getRunningStatus() != eRunningStatus::CheckVersion;
    m_speed->setVisible(transfers);
    if (transfers) m_speed->setText(formatText("%dkb/s", int(m_logic->getCurrentDownloadSpeed())));
}

// The next of the pictures that pass the time while resources are unpacked; a random one is the first.
void DownloadUI::initChangeBG()
{
    if (m_picture < 0)
    {
        srand48(std::time(nullptr));
        m_picture = int(lrand48() % Pictures);
    }
    else
        m_picture = (m_picture + 1) % Pictures;
    for (int tag : {BackgroundTag, PictureTag, PictureTag + 1, PictureTag + 2, PictureTag + 3})
        if (Node* picture = getChildByTag(tag)) picture->setVisible(tag == PictureTag + m_picture);
    scheduleOnce(&DownloadUI::initChangeBG, m_picture == Pictures - 1 ? 10 : 5);
}

// The ways out

void DownloadUI::EnterGame()
{
    World::getInstance()->startup();
}

void DownloadUI::exitDownload()
{
    Director::get().end();
}

void DownloadUI::keyBackClicked()
{
    if (getChildByTag(QuitBoxTag)) return;
    put(this, MsgTips::create(MsgTips::ConfirmAndCancel, "Thoát?", {this, &DownloadUI::exitDownload}))
        .tag(QuitBoxTag);
}

// What the updater says

void DownloadUI::showLater(std::function<void()> show)
{
    runOnMainThread([self = m_self, show = std::move(show)] {
        if (*self) show();
    });
}

void DownloadUI::showFailure(const std::string& text)
{
    showLater([=, this] {
        put(this, MsgTips::create(MsgTips::OneButton, text, {this, &DownloadUI::exitDownload}, " Thoát "));
    });
}

void DownloadUI::onStartScheduleUpdate()
{
    showLater([this] { scheduleOnce(&DownloadUI::startNextPhase, PollSeconds); });
}

void DownloadUI::startNextPhase()
{
    m_logic->autoDownload();
}

void DownloadUI::onShowWarning()
{
    showFailure(formatText(
        "Không đủ bộ nhớ! Dung lượng lần này là %dMB, vui lòng xóa bớt để tải bản cập nhật mới.",
        m_logic->getCurrDownloadFileSize()));
}

void DownloadUI::onShowUnzipFailed(eUnzipErrCode code)
{
    switch (code)
    {
    case eUnzipErrCode::Success:
        break;
    case eUnzipErrCode::DamagedArchive:
        return showFailure("File zip bị lỗi! hãy cài đặt lại!! ");
    case eUnzipErrCode::NoArchive:
        return showFailure("File zip không tồn tại hoặc bị lỗi! hãy cài đặt lại!  ");
    case eUnzipErrCode::NoFolder:
        return showFailure("Không thể tạo thư mục, vui lòng vào lại game!");
    case eUnzipErrCode::NoMemory:
    case eUnzipErrCode::NoSpace:
        return showFailure("Không đủ bộ nhớ, vui lòng xóa bớt sau đó vào lại game!");
    }
}

void DownloadUI::onShowConnectFailed(CURLcode code)
{
    showFailure("Kết nối thất bại! vui lòng vào lại khi kết nối thành công");
}

void DownloadUI::onShowConnectUnusual(int response, int code)
{
    showFailure(formatText("Mạng yêu cầu http ngoại lệ = %d", response));
}

void DownloadUI::onShowVerisonError(std::string version)
{
    if (version.empty())
        showFailure("Không tìm thấy tập tin phiên bản hiện tại, vui lòng tải lại! ");
    else
        showFailure(formatText("Lỗi tập tin cấu hình hiện tại, số phiên bản của bạn là %s", version));
}

void DownloadUI::onShowFailedTips(eTipsType type)
{
    switch (type)
    {
    case CopyingFailed:
        return showFailure("Sao chép thất bại, vui lòng khởi động lại game ");
    case FileDownloadFailed:
        return showFailure("Tải tập tin thất bại, vui lòng khởi động lại ");
    case NoSdCard:
        return showFailure("Chưa có thẻ SD hoặc đang dùng USB kết nối với máy tính. ");
    }
}

void DownloadUI::onReInstallApk()
{
    showLater([this] {
        checkSignatureJNI(m_logic->getInstallPath().c_str(), {this, &DownloadUI::onSignatureChecked});
    });
}

void DownloadUI::onSignatureChecked(bool isOurs)
{
    const std::string path = m_logic->getInstallPath();
    if (isOurs) return InstallApkJNI(path.c_str());
    std::remove(path.c_str());
    onShowFailedTips(FileDownloadFailed);
}

void DownloadUI::refreshVersionLabel()
{
    showLater([this] {
        if (m_version) m_version->setText(m_logic->getResPackVerison());
    });
}

Sprite* CreatSpriteWithYUA(const char* file)
{
    Image* image = Image::create(file);
    if (!image) return nullptr;
    const int size = image->hasAlpha() ? 4 : 3;
    unsigned char* pixel = image->getData();
    for (int left = image->getWidth() * image->getHeight(); left > 0; --left, pixel += size)
        pixel[0] = pixel[1] = pixel[2] = uint8_t(0.3 * pixel[0] + 0.59 * pixel[1] + 0.11 * pixel[2]);
    return Sprite::createWithTexture(Texture::create(*image));
}
