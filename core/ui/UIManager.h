#pragma once
#include "core/defs/Stages.h"
#include "core/ui/UIManager.layout.h"
#include "core/ui/UI_Popup.h"

class BaseUI;

namespace Scenes {
constexpr string_view login = "01_LoginScene", loading = "02_LoadingScene", stage = "03_StageScene";
}

// The popup stack: what lies above what, and what the back key closes. Reached as UI->.
class UIManager : public Singleton<UIManager, layout::UIManager> {
public:
    static constexpr int belowPopups = 10;  // the highest order of a scene's own canvases

    Event<> OnStackChange;
    Event<> OnGuideDue;  // its window belongs to the quests

    void Init();  // hides the alert, the fade and the loading icon

    // A new popup, destroyed when it closes. T need only be declared.
    template <class T> Ref<T> ShowPopupNewUI() { return Ref<T>::Of(ShowPopupNewUI(TypeOf<T>().name)); }
    UI_Popup* ShowPopupNewUI(string_view layout);  // none when there is no such layout
    // The scene's one popup of that type, hidden when it closes. A scene that lacks it gets it now.
    template <class T> Ref<T> ShowPopupUI() { return Ref<T>::Of(&ShowPopupUI(TypeOf<T>())); }
    UI_Popup* ShowPopupUI(string_view className);  // an unknown name is an error
    void MakeAhead(string_view className);         // such a popup, asleep, so that its first opening is quick
    // A panel of the login scene; it does not lie on the stack.
    template <class T> Ref<T> OpenUI(Object& parent) { return Ref<T>::Of(OpenUI(TypeOf<T>(), parent)); }
    bool TryLoadUIObject(string_view name, Object& parent, Object*& gameObject);
    void SetCanvas(Object& go, bool sort = true);  // above all that is open; unsorted, at the bottom

    bool ClosePopupUI(UI_Popup& popup);  // refused unless it is the top one
    bool ClosePopupUI();                 // the top one; false when there is none
    void CloseAllPopupUI();
    void AllResfresh();  // of all that is visible in popups
    UI_Popup* Top();
    int GetStackCount();
    int Order();  // the last that was handed out
    int GetSortOrder() { return Order(); }
    int GetMoneyOrder();  // above the topmost large window, below what is opened over it
    Object& Root();

    // if (co_await UI->Confirm("...")) ...
    [[nodiscard]] Later<bool> Confirm(string_view contentText, string_view title = "알림");
    // Ends when the warning is confirmed: by a touch, the back key or its timer.
    Routine OpenWarning(string_view contentText, bool isAutoConfirm = false, float timer = 10);
    // After a lost fight: shows a beginner how to grow, if it was against a boss and he has not turned the guide off.
    void OpenGuidePopup(StageType running);
    ::AlertUI& AlertUI() const;
    ::FadeUI& FadeUI() const;

    void SetLoadingIcon(bool active);  // a routine holds a LoadingIcon instead
    bool IsLoading() const { return _isLoadingSet || _loadingHolders > 0; }

    // Behind a fade, one change at a time. Only the way back to the title overrules one that is under way.
    void ChangeScene(string_view sceneName);
    void BackKey();
    Routine AskToQuit();
    Routine SaveAndQuit();  // a failed save is told, and the game goes on

    // Nothing in the game calls these yet.
    void Clear() { CloseAllPopupUI(); }

private:
    friend class LoadingIcon;
    friend class ::UI_Popup;
    void Created() override;
    void GiveBackOrders();
    UI_Popup& ShowPopupUI(const ComponentType& type);
    const Component* OpenUI(const ComponentType& type, Object& parent);
    void Push(UI_Popup& popup);
    bool Remove(UI_Popup& popup);
    void ShowLoading();
    Routine FadeIntoScene();

    vector<Ref<UI_Popup>> _popupStack;
    int _order = belowPopups;
    Ref<Object> _root;
    bool _isLoadingSet = false;
    int _loadingHolders = 0;
    string _nextScene;
    Routine _sceneChange;
};
inline constexpr UIManager::Instance UI;

// While it lives, the loading icon shows: the back key does nothing, and only questions and warnings take a touch.
class LoadingIcon {
public:
    LoadingIcon();
    LoadingIcon(const LoadingIcon&) = delete;
    ~LoadingIcon();

private:
    Ref<UIManager> _manager;
};
