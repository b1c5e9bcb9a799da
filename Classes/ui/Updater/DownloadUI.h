#pragma once

#include "engine/scene/Layer.h"
#include "ui/Updater/DownloadLogic.h"

class Label;
class Scene;
class Sprite;

// The updater's screen: shows how far the updater has come, and what went wrong, and starts the game when all
// is up to date. Its texts stand here, because the game's are loaded later.
class DownloadUI : public Layer, public IDownloadListener
{
public:
    static Scene* scene();
    static DownloadUI* create() { return created(new DownloadUI); }
    ~DownloadUI() override;
    bool init() override;
    void keyBackClicked() override;

    void EnterGame();
    void exitDownload();

    // From any thread; what they show comes with the next frame.
    void onDownloadSuccessed() override {}
    void onStartScheduleUpdate() override;
    void onShowWarning() override;
    void onShowUnzipFailed(eUnzipErrCode code) override;
    void onShowConnectFailed(CURLcode code) override;
    void onShowConnectUnusual(int response, int code) override;
    void onReInstallApk() override;
    void refreshVersionLabel() override;
    void onShowFailedTips(eTipsType type) override;
    void onShowVerisonError(std::string version) override;

private:
    void showLater(std::function<void()> show);
    void showFailure(const std::string& text);
    void startNextPhase();
    void onSignatureChecked(bool isOurs);

    void addProgress();
    void addVersions();
    void updateDownloadStatus();
    void updateDownloadSpeed();
    void onSetDisplayStatus(eDownloadStatus status);
    void showPercent(int percent);
    void showUnzipProgress();
    void initChangeBG();

    // The updater's thread takes copies of the outer pointer only, so the weak one stays with this thread.
    const std::shared_ptr<WeakPtr<DownloadUI>> m_self = std::make_shared<WeakPtr<DownloadUI>>(this);
    std::unique_ptr<DownloadLogic> m_logic = std::make_unique<DownloadLogic>();
    eDownloadStatus m_displayed = eDownloadStatus(-1);

    Sprite* m_bar = nullptr;
    float m_fullWidth = 0;
    Label *m_status, *m_dots, *m_count, *m_percent, *m_speed, *m_hint, *m_version = nullptr;
    int m_dotsCounter = 0;
    int m_picture = -1;   // of the four behind the unzipping; -1: none yet
};

// A picture in shades of grey.
Sprite* CreatSpriteWithYUA(const char* file);   // unused
