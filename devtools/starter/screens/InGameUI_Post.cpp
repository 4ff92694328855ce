#include "devtools/starter/screens/InGameUI_Post.layout.h"

#include "core/Catalog.h"
#include "core/ui/UIManager.h"
#include "social/post/Post.h"

class InGameUI_PostItem : public layout::InGameUI_PostItem {
public:
    void Receive() { Post->ReceiveItem(_inDate); }

    void Show(const BackendData::Post::PostItem& mail) {
        _inDate = mail.inDate;
        postTitleText->text = mail.title;
        postContentText->text = mail.content;
        int hours = std::max(Truncate<int>((mail.expirationDate - Clock::UtcNow()) / 3600), 0);
        expirationDateText->text = hours < 24 ? Text("{0}시간 남음", hours) : Text("{0}일 남음", hours / 24);
        string names;
        for (const Gift& gift : mail.items)
            if (auto item = catalog->FindItem(gift.itemID)) names += item->ItemName + "\n";
        postRewardText->text = Trim(names);
    }

private:
    string _inDate;
};
COMPONENT(InGameUI_PostItem);

class InGameUI_Post : public layout::InGameUI_Post {
    void Init() override {
        Post->OnChange += {this, &InGameUI_Post::RefreshUI};
        RefreshUI();
        Fetch();
    }

    Routine Fetch() {
        LoadingIcon icon;
        co_await Post->GetImmediatelyPost();
    }

    void RefreshUI() override {
        _rows.Fill(Post->Dictionary(), [](auto& row, auto& entry) { row.Show(entry.second); });
        _noPostAlertText->SetActive(Post->Dictionary().empty());
    }
};
COMPONENT(InGameUI_Post);
