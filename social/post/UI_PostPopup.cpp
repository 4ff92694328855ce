/*
 * Shows the mail held by Post and passes the receive buttons on to it. Opening the popup draws
 * what is held at once, then fetches if new mail has been announced. The fetch raises OnChange,
 * and that redraws the list, so nothing here copies the mail over by hand.
 */
#include "social/post/UI_PostPopup.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/items/UI_RewardItem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "screens/badges/UI_AlarmPointManager.h"
#include "server/data/Item.h"
#include "social/post/Post.h"

// One mail in the list.
class UI_PostItem : public layout::UI_PostItem {
public:
    void Init(const BackendData::Post::PostItem& mail) {
        _inDate = mail.inDate;
        postTitleText->text = mail.title;
        postContentText->text = mail.content;
        expirationDateText->text = mail.TimeLeft();

        // Gifts that the item table does not know get no cell.
        auto gifts = Where(mail.items, [](Gift gift) { return bool(Chart::Item->GetItem(gift.itemID)); });
        _rewards.Fill(gifts, [](UI_RewardItem& cell, auto* gift) { cell.SetItem(gift->itemID, gift->itemCount); });
        constexpr float cellWidth = 120, mostInARow = 3;
        // The box is as wide as its cells, up to three: two gifts make 240 units, five make 360.
        float width = cellWidth * std::min(float(gifts.size()), mostInARow);
        rewardContent->box.axes[Box::Across].size = Box::Length::Units(width);
        rewardContent->SetActive(!gifts.empty());
        // Goes by the unfiltered gifts, so mail with an item that cannot be shown can still be
        // received.
        postReceiveButton->SetActive(!mail.items.empty());
    }
    void Receive() { Post->ReceiveItem(_inDate); }

private:
    string _inDate;
};
COMPONENT(UI_PostItem);

// The mailbox.
class UI_PostPopup : public layout::UI_PostPopup {
public:
    enum class EnumPostContents { Post, Shop, None };

    void GetAllPostReward() { Post->ReceiveAll(); }
    void SetToggleContents(EnumPostContents content) { nowContent = content; }

    void RefreshUI() override {
        auto& mails = Post->Dictionary();
        _items.Fill(mails, [](UI_PostItem& item, auto& entry) { item.Init(entry.second); });
        _countText->text = Text("받은 우편 {0}통", mails.size());
        CheckHavePostUI(!mails.empty());
    }

private:
    void Init() override {
        Post->OnChange += {this, [this] {
            // The redraw also sets the menu's dot from the held mail alone, without the announced
            // flag.
            if (IsActive()) RefreshUI();  // closed, it would put out the dot of mail that is not fetched yet
        }};
        Post->OnReceived += {this, [this] {
            if (IsActive()) InitPostList();
        }};
        _toggleButton->HandleToggle(int(nowContent));
    }
    void Shown() override { InitPostList(); }

    // Also run after mail was received, to pick up what was announced in the meantime. The icon
    // lives until the routine ends, which covers the whole fetch.
    Routine InitPostList() {
        RefreshUI();
        if (!Post->isNewPostAlamr) co_return;
        LoadingIcon icon;
        co_await Post->GetImmediatelyPost();
    }

    void CheckHavePostUI(bool isHavePost) {
        _emptyText->SetActive(!isHavePost);
        _allRewardPost->SetActive(isHavePost);
        // The dot may not exist, so it is asked for each time and checked for null.
        if (auto* dot = UI_AlarmPointManager::instance->GetAlarmPoint(AlarmPoint::PostMenuButton))
            dot->OnOffPointImage(isHavePost);
        _postMenuAlarm->OnOffPointImage(isHavePost);
    }

    EnumPostContents nowContent = EnumPostContents::Post;
};
COMPONENT(UI_PostPopup);
