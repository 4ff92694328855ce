#include "core/ui/UIManager.h"

#include "core/Above.h"
#include "core/Catalog.h"
#include "core/PlayerOptionManager.h"
#include "core/res/ResourceManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/BaseUI.h"
#include "core/ui/UIPopupManager.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/popups/FadeUI.h"
#include "core/ui/popups/UI_ConfirmPopup.h"
#include "core/ui/popups/UI_WarningPopup.h"
#include "core/util/Objects.h"
#include "engine/ui/screen.h"
#include "services/Services.h"

COMPONENT(UIManager);

void UIManager::Created() { Screen::OnBack += {this, &UIManager::BackKey}; }

void UIManager::Init() {
    _alertUI->CloseUI();
    _fadeUI->SetActive(false);
    SetLoadingIcon(false);
}

AlertUI& UIManager::AlertUI() const { return *_alertUI; }
FadeUI& UIManager::FadeUI() const { return *_fadeUI; }

Object& UIManager::Root() {
    if (!_root) {
        _root = &Make("screen");
        _root->name = "@UI_Root";
    }
    return *_root;
}

UI_Popup* UIManager::ShowPopupNewUI(string_view layout) {
    Object* made = ResourceManager::Instantiate(layout, _backstage);
    if (!made) return nullptr;
    auto* popup = made->Get<UI_Popup>();
    if (!popup) {
        made->Destroy();
        throw std::logic_error(Text("{0} is no popup", layout));
    }
    popup->isCreate = true;
    Push(*popup);
    made->SetParent(&Root());
    return popup;
}

static UI_Popup* FindPopup(const Object& object, const ComponentType& type) {
    if (auto* popup = object.Get<UI_Popup>()) return type.is(*popup) && !popup->isCreate ? popup : nullptr;
    for (Object* child : object.Children())
        if (UI_Popup* found = FindPopup(*child, type)) return found;
    return nullptr;
}

UI_Popup& UIManager::ShowPopupUI(const ComponentType& type) {
    auto& known = *UIPopupManager::instance;
    UI_Popup* popup = known.GetPopup(type);
    if (!popup) {
        popup = FindPopup(SceneRoot(), type);
        if (!popup) popup = Make(type.name, _backstage).Get<UI_Popup>();
        known.PopupList.push_back(popup);
    }
    if (popup->IsActive()) return *popup;
    Push(*popup);
    if (popup->object.Parent() == _backstage) popup->object.SetParent(&Root());
    popup->SetActive(true);
    return *popup;
}

void UIManager::MakeAhead(string_view className) {
    Object& made = Make(className, _backstage);
    made.SetActive(false);
    made.SetParent(&Root());
    UIPopupManager::instance->PopupList.push_back(made.Get<UI_Popup>());
}

UI_Popup* UIManager::ShowPopupUI(string_view className) {
    if (auto* type = ComponentType::Find(className)) return &ShowPopupUI(*type);
    throw std::logic_error(Text("there is no window {0}", className));
}

bool UIManager::TryLoadUIObject(string_view name, Object& parent, Object*& gameObject) {
    gameObject = ResourceManager::Instantiate(name, &parent);
    if (!gameObject) {
        LogError(Text("{0}가 Prefab에 존재하지 않습니다. in {0}", name));
        return false;
    }
    gameObject->scale = {1, 1, 1};
    gameObject->position = {};
    return true;
}

const Component* UIManager::OpenUI(const ComponentType& type, Object& parent) {
    Object* made;
    auto* panel = TryLoadUIObject(type.name, parent, made) ? made->Get<BaseUI>() : nullptr;
    if (panel) panel->OpenUI();
    else _alertUI->OpenErrorUI("UIManager", "OpenUI", type.name + "를 찾을 수 없습니다.");
    return panel;
}

UI_Popup* UIManager::Top() { return GetStackCount() ? &*_popupStack.back() : nullptr; }

int UIManager::GetStackCount() {
    if (std::erase_if(_popupStack, [](auto& popup) { return !popup; })) GiveBackOrders();  // gone with their scene
    return int(_popupStack.size());
}

int UIManager::Order() {
    GetStackCount();
    return _order;
}

void UIManager::GiveBackOrders() { _order = Top() ? Top()->canvas->order : belowPopups; }

void UIManager::SetCanvas(Object& go, bool sort) {
    if (sort) _order = Order() + 1;
    Util::GetOrAddComponent<Canvas>(go).order = sort ? _order : 0;
}

void UIManager::AllResfresh() {
    for (UI_Base* screen : Root().GetAllBelow<UI_Base>(false))
        if (screen->IsActive()) screen->RefreshUI();  // an earlier one may have hidden it
}

int UIManager::GetMoneyOrder() {
    for (int place = GetStackCount(); place-- > 0;)
        if (_popupStack[place]->showsMoney) return _popupStack[place]->canvas->order + 1;
    return belowPopups;
}

void UIManager::Push(UI_Popup& popup) {
    std::erase(_popupStack, &popup);
    SetCanvas(popup.object);
    _popupStack.push_back(&popup);
    Screen::Settle(true);
    ShowLoading();
    OnStackChange();
}

bool UIManager::Remove(UI_Popup& popup) {
    if (!std::erase(_popupStack, &popup)) return false;
    Screen::Settle();
    GiveBackOrders();
    ShowLoading();
    OnStackChange();
    popup.Clear();
    popup.CloseAnim();
    if (popup.isCloseSound) SoundManager::instance->PlaySound("UI_PopupClose");
    if (!Top()) Above::SetCameraPositionByMode(false);
    return true;
}

bool UIManager::ClosePopupUI(UI_Popup& popup) {
    if (Top() && Top() != &popup) Log("Close Popup Failed!");
    return Top() == &popup && Remove(popup);
}

bool UIManager::ClosePopupUI() { return Top() && Remove(*Top()); }

void UIManager::CloseAllPopupUI() {
    for (auto stack = _popupStack; !stack.empty(); stack.pop_back())  // not what their closing opens
        if (stack.back() && !stack.back()->staysUntilRead) Remove(*stack.back());
}

Later<bool> UIManager::Confirm(string_view contentText, string_view title) {
    auto popup = ShowPopupNewUI<UI_ConfirmPopup>();
    popup->SetTitleText(title);
    popup->SetContentText(contentText);
    return popup->Answer;
}

Routine UIManager::OpenWarning(string_view contentText, bool isAutoConfirm, float timer) {
    auto popup = ShowPopupNewUI<UI_WarningPopup>();
    popup->SetContentText(contentText);
    popup->SetTimer(isAutoConfirm, timer);
    return popup->Confirmed;
}

void UIManager::OpenGuidePopup(StageType running) {
    if (running == StageType::Boss && PlayerOptionManager::instance->GetOpenGuide() && catalog->IsBeginner())
        OnGuideDue();
}

void UIManager::SetLoadingIcon(bool active) {
    _isLoadingSet = active;
    ShowLoading();
}

// The wait may be for that very answer.
void UIManager::ShowLoading() { _loadingAnimationIcon->SetActive(IsLoading() && !(Top() && Top()->AwaitsAnswer())); }

LoadingIcon::LoadingIcon() : _manager(&*UI) {
    ++_manager->_loadingHolders;
    _manager->ShowLoading();
}

LoadingIcon::~LoadingIcon() {
    if (!_manager || Game::IsClosing()) return;
    --_manager->_loadingHolders;
    _manager->ShowLoading();
}

void UIManager::ChangeScene(string_view sceneName) {
    if (!_sceneChange.IsRunning() || sceneName == Scenes::login) _nextScene = sceneName;
    if (!_sceneChange.IsRunning()) _sceneChange = FadeIntoScene();
}

Routine UIManager::FadeIntoScene() {
    do {
        co_await _fadeUI->FadeStart(FadeUI::FadeType::ChangeToBlack);
        SetLoadingIcon(false);  // whoever has set it goes with the scene
        Game::LoadScene(_nextScene);
        _fadeUI->FadeStart(FadeUI::FadeType::ChangeToTransparent);
        co_await NextFrame();
        LogDebug(Game::scene + " is up");
        ShowLoading();
    } while (Game::scene != _nextScene);
}

void UIManager::BackKey() {
    if (Services::PressBack() || _sceneChange.IsRunning()) return;
    if (_alertUI->IsActive()) return _alertUI->OnConfirm();
    if (_loadingAnimationIcon->IsActive()) return;  // it covers the rest
    UI_Popup* top = Top();
    Button* wayBack = nullptr;  // the last lies on top
    for (Button* button : (top ? top->object : SceneRoot()).GetAllBelow<Button>(false))
        if (button->isBack && button->isPressable) wayBack = button;
    if (wayBack) wayBack->Handle(Widget::Gesture::Click, {});
    else if (top) top->OnBackKey();
    else AskToQuit();
}

Routine UIManager::AskToQuit() {
    if (co_await Confirm("게임을 종료하시겠습니까?")) SaveAndQuit();
}

Routine UIManager::SaveAndQuit() {
    if (Game::scene != Scenes::login && Game::scene != Scenes::loading) {
        LoadingIcon icon;
        if (!co_await Above::SaveBeforeQuit()) {
            Announce("데이터 저장에 실패했습니다. 다시 시도해 주세요.", AnnounceType::Warning);
            co_return;
        }
    }
    Game::isQuitting = true;
}
