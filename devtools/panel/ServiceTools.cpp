#include "devtools/panel/ServiceTools.layout.h"

#include "services/Phone.h"
#include "services/Service.h"

// A button for each of the service's projects that the settings name.
class MultiServerManager : public layout::MultiServerManager {
public:
    void Choose(int index) {
        Service::Project project = Service::Projects().at(index);
        InitializeBackend(project.clientAppId, project.signatureKey);
    }

private:
    void Created() override { Initialize(); }

    void Initialize() {
        multiCharacterListGroup.Fill(Service::Projects(),
                                     [](Button& button, auto& project) { button.text = project.name; });
    }

    static void InitializeBackend(string_view clientAppId, string_view signatureKey) {
        Reply reply = Service::Start(clientAppId, signatureKey);
        if (reply.IsSuccess()) Log("초기화가 성공했습니다!");
        else LogError("초기화 중 에러가 발생했습니다!\n" + reply.ToString());
    }
};
COMPONENT(MultiServerManager);

class UI_GetGoogleHash : public layout::UI_GetGoogleHash {
public:
    void GetHashKey() {
        inputField->text = SignIn::HashKey();
        Log("구글 해시 키 : " + inputField->text);
    }
};
COMPONENT(UI_GetGoogleHash);
