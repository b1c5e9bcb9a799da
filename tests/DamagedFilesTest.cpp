// Damages the sample's files and has them read and used. Nothing is expected but that the program lives on.
// DAMAGE_ROUNDS=2000 makes a long run of it, and DAMAGE_SEED says with which round that begins.
// The updater's record and configuration need a server: they are damaged in DownloadLogicTest.cpp.
#include "app/tour/Damage.h"
#include "common/Multilanguage.h"
#include "common/text/Format.h"
#include "engine/audio/Audio.h"
#include "engine/base/Log.h"
#include "engine/files/Scrambler.h"
#include "engine/files/Settings.h"
#include "engine/render/SpriteSheets.h"
#include "engine/render/TextureCache.h"
#include "game/Effect/AnimationManager.h"
#include "game/Effect/AnimationReader.h"
#include "game/Effect/EffectCopy.h"
#include "game/Effect/HighAnimation.h"
#include "game/Story/StoryManager.h"
#include "game/actors/AvatarParser.h"
#include "game/guide/GuideBook.h"
#include "game/guide/GuideResultManager.h"
#include "game/scene/Trigger_Manager.h"
#include "game/tables/Tables.h"
#include "game/world/SystemSetData.h"
#include "tests/SkillStage.h"
#include "ui/Chat/ChatFiles.h"
#include "ui/Shell/notes/UpdateNotes.h"
#include "ui/Updater/ParseXml.h"
#include "ui/Updater/UnpackZip.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/notices/CheckNextTimeOpenManager.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <thread>

namespace
{
using Name = const std::string&;
// Declared ahead because Kind holds pointers to its methods, while the class itself takes Kind as
// its parameter.
class DamagedFiles;

// One row of the Kinds table, and so one test. The name becomes part of the test's name, so it has
// to be unique and made of letters and digits.
struct Kind
{
    const char* name;
    const char* files;   // a pattern of assets, or the name of the file that `make` gives the content of
    void (DamagedFiles::*use)(Name);
    // Null means that files is a pattern and the content comes from the matched asset. Otherwise
    // it is called once per test, and the rounds damage that one text in different ways.
    std::string (*make)() = nullptr;
};

// Text without a number counts as 0, as atoi has it; for DAMAGE_ROUNDS that means no round at all.
unsigned settingOf(const char* variable, unsigned usual)
{
    const char* value = std::getenv(variable);
    return value ? std::atoi(value) : usual;
}

// Fetches what the game's own writer has just saved, so that the damage starts from a file in the
// true format.
std::string writtenFile(Name name)
{
    return Files::get().getText(Files::get().getSystemWritablePath() + name);
}

// Assets are stored as "avatar.xm", but their readers are asked for "avatar.xml".
std::string xmlNameOf(Name stored)
{
    return stored + "l";
}

// Makes assemble callable from playModel.
struct AssembledAvatar : Avatar
{
    using Avatar::assemble;
};

// Leaves out the base class's init and starts at the step that follows a download, so none has to
// take place.
struct DownloadedNotes : UpdateNotes
{
    bool init() override
    {
        onDownloadCompleted();
        return true;
    }
};

// The uses are public because the Kinds table takes their addresses from outside. All rounds of a
// kind share one fixture: what a use leaves in the scene or a cache is still there in the next
// round, which is why most of them clear up at the end.
class DamagedFiles : public SkillStage, public testing::WithParamInterface<Kind>
{
public:
    // The name is not needed: the whole set of tables is read, the damaged one among them.
    void readTables(Name)
    {
        parseTables();
        GuideBook().LoadXml();
    }

    void fillTexts(Name)
    {
        Multilanguage texts;
        texts.loadStrings();
        // Asks for ids 1 to 2999 whether or not the file still has them, and offers a number and a
        // word to whatever placeholders the damage has left.
        for (int id = 1; id < 3000; ++id) formatText(texts.getString(id), 7, "word");
    }

    // The asset's name ends in ".t" and the loader is given ".txt". The six taps, at x = 80, 240
    // and so on to 880, reach widgets that were built from damaged values.
    void buildLayout(Name name)
    {
        UIGLayer::LoadLayer(put(scene, Node::create()), name + "xt");
        step();
        for (float x = 80; x < 960; x += 160) tap(x, 320);
        scene->removeAllChildren();
    }

    void showPicture(Name name)
    {
        put(scene, Sprite::create(name));
        step();
        scene->removeAllChildren();
        // Otherwise a later round with the same name could be served the cached texture instead of
        // the newly damaged file.
        TextureCache::get().remove(name);
    }

    void showSheet(Name name)
    {
        SpriteSheets::get().load(name);
        std::istringstream sound(Files::get().getText("/@" + name));
        // Cuts the sheet's text into candidates for frame names: "<key>a.png</key>" gives "", then
        // "a.png". Words that name no frame are passed over, so the XML needs no parsing here.
        for (std::string word; std::getline(sound, word, '>');)
            if (SpriteFrame* frame = SpriteSheets::get().find(word.substr(0, word.find('<'))))
                put(scene, Sprite::createWithFrame(frame));
        step();
        scene->removeAllChildren();
        SpriteSheets::get().remove(name);
    }

    // The animation file, or the pack of its pictures.
    void playAnimation(Name name)
    {
        const std::filesystem::path file = name;
        // Up two folders and down into config: Effect/5/config/a.xm and a pack a.x in a folder
        // beside config both lead to Effect/5/config/a.xml. The += binds last and so extends the
        // whole path.
        const std::string path = file.parent_path().parent_path() / "config" / file.stem() += ".xml";
        AnimationManager animations;
        animations.setTextureFolder(imageFolderOf(path));
        animations.loadAnimateFromXml(path);
        // The file is read a second time just for the names, as the manager hands out animations
        // by name.
        for (const EffectAnim& record : AnimationReader{}.readAll(AnimationReader::open(path)))
            put(scene, animations.getAnimation(record.name));
        pass(2);
        scene->removeAllChildren();
        step();
        // Comes after the scene is emptied, since textures that sprites still hold don't count as
        // unused.
        TextureCache::get().removeUnused();
    }

    void playModel(Name name)
    {
        const std::string model = std::filesystem::path(name).stem();
        // An index with this one model under id 1, so that the parser meets the damaged file
        // whichever model it is.
        install("one.xm", "<avatars><animators id='1' name='1' file='" + model + ".xml'/></avatars>");
        AvatarParser models("one.xml", "AvatarModel/config/", "AvatarModel/material/");
        AssembledAvatar* avatar = put(scene, created(new AssembledAvatar));
        avatar->assemble(&models, {1, 1});
        for (auto type : {Avatar::Stand, Avatar::Walk, Avatar::Hurt, Avatar::BattleStand})
        {
            avatar->loadAnimation(type, true);
            avatar->playAnimate(type, Avatar::Left);
            pass(1);
            avatar->getHurtPoint();
        }
        scene->removeAllChildren();
    }

    void readIndex(Name name) { readAnimatorIndex(xmlNameOf(name)); }

    void playEffects(Name)
    {
        std::unordered_map<int, EffectInfo> effects;
        readEffectInfos("Effect/Effect.xml", effects);
        EffectFactory::GetInstance()->Init();
        if (!map) enter(Map::StoryDungeon);
        // The ids come from the damaged table itself, so whatever could still be read from it is
        // also put to use.
        for (const auto& [id, info] : effects)
            EffectFactory::GetInstance()->CreateEffect(EffectOnMap, map, id, {800, 150}, 5);
        pass(3);
        clearField();
    }

    void walkMap(Name name)
    {
        Node* root = World::getInstance()->transformScene();
        step();
        // The map's id is the file's name: "80001.smap" gives 80001. A new map is made in each
        // round, unlike in runTriggers, because here the map's own file is damaged.
        map = put(root, Map::create(std::stoi(std::filesystem::path(name).stem()), Map::Town, SceneId));
        for (const Point goal : {Point{1500, 200}, Point{30, 600}, Point{700, 20}})
        {
            std::list<Point> path;
            map->findPath(map->findNearPoint({200, 100}), goal, path);
            map->adjustViewTo(map->findFarPoint(path.back(), {900, 150}));
            step();
        }
    }

    void runTriggers(Name)
    {
        Trigger_Manager* triggers = Trigger_Manager::GetInstance();
        triggers->LoadXml();
        // Only the first round builds the map and the hero; later ones load the triggers anew and
        // use both again. The hero must be there before the walk, which moves the local player.
        if (!map)
        {
            map = put(World::getInstance()->transformScene(), Map::create(Ironhold, Map::Town, SceneId));
            step();
            addPlayer(HeroId, {});
        }
        triggers->OnMsg(Trigger_Msg_EnterScene(Ironhold));
        // Sets the hero down at 14 places from x = 800 to 1450, with half a second for the
        // triggers at each.
        for (float x = 800; x < 1500; x += 50)
        {
            Player::getLocalPlayer()->setPosition(x, 100);
            triggers->update(0.5f);
            step();
        }
    }

    void playStory(Name)
    {
        // Holding a reference lets the loop ask for the parent even after the story has left the
        // scene. Thirty taps are the limit, for a story that damage keeps from ending.
        const RefPtr<StoryManager> story = StoryManager::create(1, {21104, 21105}, nullptr);
        put(scene, story.get());
        for (int taps = 0; taps < 30 && story->getParent(); ++taps)
        {
            pass(1);
            tap(480, 320);
        }
        scene->removeAllChildren();
    }

    void readContacts(Name) { ChatFiles(1).readContacts(); }

    void goOnChatting(Name)
    {
        const ChatFiles files(1);
        files.appendHistory(2, {{.sender = "Yen", .content = "Still there?"}});
        // The one result that is checked: a message appended to a damaged history must be read
        // back, and once only. Its text differs from those of makeHistory, so they can't be
        // counted with it.
        EXPECT_EQ(std::ranges::count(files.readHistory(2), "Still there?", &msgRecordData::text), 1);
    }

    void readSettings(Name name)
    {
        Settings settings(Files::get().getSystemWritablePath() + name);
        settings.setText("account", settings.getText("account") + "x");
        settings.setBool("done", !settings.getBool("done"));
    }

    void playSound(Name name)
    {
        Audio::get().playEffect(Files::get().fullPathForFilename(name));
        Audio::get().end();
    }
    void playMusic(Name name)
    {
        Audio::get().playBackgroundMusic(Files::get().fullPathForFilename(name), true);
        std::this_thread::sleep_for(std::chrono::milliseconds(50));   // the mixer has a thread of its own
        Audio::get().end();
    }

    void readSoundSettings(Name) { SystemSetData().load(); }
    // Constructing the manager is the whole use.
    void readNextTime(Name) { CheckNextTimeOpenManager(); }

    void readUpdateList(Name name)
    {
        struct : IParseXmlListener
        {
            void onParseXmlCompleted(const DownloadPackData&) override {}
            void onParseXmlCompleted(const std::string&) override {}
        } listener;
        // The listener has nothing to do, as only the parsing matters, but it has to outlive the
        // parser's calls.
        ParseXml list;
        list.setListener(&listener);
        if (list.openXmlFile(name))
            for (int type : {ClientDownload, PackDownload, FileRemoval}) list.doParseXml(type);
    }

    void showUpdateNotes(Name)
    {
        put(scene, created(new DownloadedNotes));
        step();
        scene->removeAllChildren();
    }

    // Unpacks below the storage folder, so the destructor removes the results too.
    void unpack(Name name) { UnpackZip().UnpackZipToDir(m_storage + "/unpacked/", m_storage + "/" + name); }

protected:
    static constexpr int Ironhold = 2010101;

    DamagedFiles()
    {
        std::filesystem::create_directories(m_storage);
        Files::get().setStorageRoot(m_storage);
        setLogEnabled(false);
    }
    ~DamagedFiles() override
    {
        // Cancels the last round's alarm, which would otherwise end the process in the middle of a
        // later test.
        alarm(0);
        setLogEnabled(true);
        std::filesystem::remove_all(m_storage);
    }

private:
    // Five long steps for a second: pass(2) makes 10 of 0.2 seconds.
    void pass(int seconds)
    {
        for (int i = 0; i < seconds * 5; ++i) step(0.2f);
    }

    // The process id keeps test programs that run side by side out of each other's files.
    const std::string m_storage = std::filesystem::absolute("storage-" + std::to_string(getpid()));
};

std::string makeContacts()
{
    ChatFiles(1).writeContacts(std::vector<ContactDetails>(3));
    return writtenFile("list1.list");
}

std::string makeHistory()
{
    // Four equal messages between 1 and 2, the pair that goOnChatting continues.
    ChatFiles(1).appendHistory(2, {4, {.sender = "Yen", .content = "See you at the mill", .chatTime = 99}});
    return writtenFile("1#2.dat");
}

std::string makeSoundSettings()
{
    SystemSetData().save();
    return writtenFile("music.info");
}

std::string makeScrambledPicture()
{
    const std::string path = install("scrambled.png", Files::get().getText("CloseButtonNormal.png"));
    EncodeFile(path.c_str());
    std::ostringstream content;
    // Read straight from the disk, to get the scrambled bytes as they stand.
    content << std::ifstream(path, std::ios::binary).rdbuf();
    return content.str();
}

std::string makeUpdateList()
{
    return "<VelmarSoft>\n<DownloaderData ver=\"1.2\" fileName=\"client.apk\"/>\n"
           "<Pack ver=\"1.0.1\" url=\"http://host/\" fileName=\"1.0.1.zip\" fileSize=\"12\"/>\n"
           "<RemoveRes filePathName=\"map/1.png\"/>\n</VelmarSoft>\n";
}

std::string makeUpdateNotes()
{
    return "<Updatanotice version=\"1.0.2\">\n<data title=\"100% more\" text=\"Đã cập nhật: 12 maps\"/>\n"
           "<data title=\"Mended\" text=\"The mill turns again.\"/>\n</Updatanotice>\n";
}

using Use = DamagedFiles;
const Kind Kinds[] = {
    {"Tables", "@(config|music)/*.xm", &Use::readTables},
    {"Texts", "*_string.xm", &Use::fillTexts},
    {"Layouts", "*.t", &Use::buildLayout},
    {"Pictures", "*.@(png|jpg)", &Use::showPicture},
    {"ScrambledPictures", "scrambled.png", &Use::showPicture, makeScrambledPicture},
    {"Sheets", "*.plist", &Use::showSheet},
    {"Animations", "Effect/*/config/*", &Use::playAnimation},
    {"ImagePacks", "Effect/*.x", &Use::playAnimation},
    {"Models", "AvatarModel/config/*", &Use::playModel},
    {"Indexes", "*/avatar.xm", &Use::readIndex},
    {"Effects", "Effect/Effect.xm", &Use::playEffects},
    {"MapProjects", "*.mapproject", &Use::walkMap},
    {"WalkGrids", "*/80001.smap", &Use::walkMap},
    {"Triggers", "config/Trigger.xm", &Use::runTriggers},
    {"Stories", "Story/1.xm", &Use::playStory},
    {"Contacts", "list1.list", &Use::readContacts, makeContacts},
    {"ChatHistory", "1#2.dat", &Use::goOnChatting, makeHistory},
    {"Settings", "damaged.json", &Use::readSettings,
     [] { return std::string("{\n\"account\": \"anh\",\n\"done\": true,\n\"count\": 12\n}\n"); }},
    {"Sounds", "music/@(30*|Monster*/*).mp3", &Use::playSound},
    {"Music", "music/1000?.mp3", &Use::playMusic},
    {"SoundSettings", "music.info", &Use::readSoundSettings, makeSoundSettings},
    {"NextTime", "cnto.dat", &Use::readNextTime, [] { return std::string("\1\xf0\1\xf0\1\0\0\0later", 13); }},
    {"UpdateLists", "apkres.xml", &Use::readUpdateList, makeUpdateList},
    {"UpdateNotes", "config/updatanotice.xm", &Use::showUpdateNotes, makeUpdateNotes},
    {"ResourcePacks", "pack.zip", &Use::unpack,
     [] { return Files::get().getText(std::filesystem::absolute("packs/1.0.1.zip")); }},
};

TEST_P(DamagedFiles, AreSurvived)
{
    constexpr unsigned LongestRound = 60;   // seconds; more is a hang
    const Kind& kind = GetParam();
    const std::vector<std::string> names =
        kind.make ? std::vector<std::string>{kind.files} : assetsMatching(kind.files);
    // With no names, the choice below would divide by zero.
    ASSERT_FALSE(names.empty());
    const std::string made = kind.make ? kind.make() : "";
    // A round depends on its seed, so DAMAGE_SEED=57 with DAMAGE_ROUNDS=1 repeats round 57 alone.
    const unsigned first = settingOf("DAMAGE_SEED", 1);
    for (unsigned seed = first; seed < first + settingOf("DAMAGE_ROUNDS", 6); ++seed)
    {
        // Strides through the list: of 250 names, seeds 1, 2 and 3 take numbers 101, 202 and 53.
        Name name = names[seed * 101 % names.size()];
        std::fprintf(stderr, "round %u: %s\n", seed, name.c_str());   // a crash doesn't tell
        // Replaces the previous round's alarm, so each round has its full time. When it runs out,
        // the signal ends the process.
        alarm(LongestRound);
        const std::string path = install(name, damaged(kind.make ? made : Files::get().getText(name), seed));
        (this->*kind.use)(name);
        // The next round must start from the sound asset again, not from this damaged copy.
        std::filesystem::remove(path);
    }
}

INSTANTIATE_TEST_SUITE_P(Every, DamagedFiles, testing::ValuesIn(Kinds), [](const auto& info) {
    return info.param.name;
});
}
