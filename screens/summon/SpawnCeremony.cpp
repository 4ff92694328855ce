#include "screens/summon/SpawnCeremony.h"

#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "engine/motion/particles.h"
#include "screens/summon/UI_EquipSpawnItem.h"
#include "server/data/Item.h"

COMPONENT(SpawnCeremony);

using Define::Rgb;

// The light of each grade's card, in rising order.
static const Lookup<string_view, Color> glows = {
    {"D", Rgb(210, 205, 195)}, {"C", Rgb(122, 211, 178)},  {"B", Rgb(114, 173, 224)},  {"A", Rgb(255, 216, 120)},
    {"S", Rgb(255, 140, 90)},  {"SS", Rgb(192, 140, 255)}, {"SSS", Rgb(255, 170, 60)},
};

static Tween::How Real(Ease ease) { return {.ease = ease, .realTime = true}; }

Routine SpawnCeremony::Open(string bestGrade) {
    _opening->SetActive(true);
    AtEnd end = [this] { _opening->SetActive(false); };
    SoundManager::instance->PlaySound("UpgradeStartSound");
    Tween::Stop(_seal->object);
    _seal->object.rotation = 0;
    _seal->object.scale = {0.3f, 0.3f, 1};
    Tween::Scale(_seal->object, 1, 0.35f, Real(Ease::OutBack));
    Tween::To(_seal->object, _seal->object.rotation, -720, 2, Real(Ease::InQuad));

    for (auto [grade, glow] : glows) {
        _omen->sprite = {Text("CardBack_{0}", grade)};
        _gathering->color = glow;
        _omen->object.scale = {1.25f, 1.25f, 1};
        Tween::Scale(_omen->object, 1, 0.16f, Real(Ease::OutQuad));
        bool isLast = grade == bestGrade;
        if (!isHurried) SoundManager::instance->PlaySoundOneShop("UI_DiceChange");
        co_await Pause(isLast ? 0.4f : 0.2f);
        if (isLast) break;
    }
    Burst(glows[bestGrade], 0.6f);
}

Routine SpawnCeremony::Present(SpawnResult::Card card) {
    if (!card.isRare && isHurried) co_return;
    isHurried = false;  // nobody skips a rare card unseen
    Color glow = glows[card.grade];
    Object& turned = _card->object;
    _spotlight->SetActive(true);
    AtEnd end = [this] { _spotlight->SetActive(false); };
    for (Object* later : {&_rays->object, &*_caption}) later->SetActive(false);
    _charge->SetActive(true);
    _charge->color = _gradeText->color = glow;
    _rays->color = card.grade == "S" ? glows["A"] : glow;  // red rays would recall a hated flag
    _gradeText->text = Define::GradeNameDict[card.grade];
    _nameText->text = Chart::Item->GetItem(card.itemID)->ItemName;
    _detailText->text = Chart::Item->GetItem(card.itemID)->ItemDetail;
    _card->SetUI(card);
    _card->SetWidth(380);
    _card->SetFaceDown(true);

    _spotlight->alpha = 0;
    turned.scale = {0.4f, 0.4f, 1};
    Tween::Fade(*_spotlight, 1, 0.2f, Real(Ease::OutQuad));
    co_await Tween::Scale(turned, 1, 0.25f, Real(Ease::OutBack));
    co_await Tremble(card.isRare ? 0.6f : 0.25f);
    co_await Tween::To(turned, turned.scale.x, 0, 0.09f, Real(Ease::InQuad));

    _card->SetFaceDown(false);
    _charge->SetActive(false);
    for (Object* later : {&_rays->object, &*_caption}) later->SetActive(true);
    Burst(glow, card.isRare ? 0.9f : 0.4f);
    SoundManager::instance->PlaySound(card.isRare ? "SpecialSpawnSound" : "ItemGetSound");
    co_await Tween::To(turned, turned.scale.x, 1, 0.22f, Real(Ease::OutBack));
    co_await Pause(card.isRare ? 1.4f : 0.9f);
}

Routine SpawnCeremony::Pause(float seconds) {
    co_await Until([this, end = Time::realNow + seconds] { return isHurried || Time::realNow >= end; });
}

Routine SpawnCeremony::Tremble(float seconds) {
    AtEnd end = [this] { _card->object.rotation = 0; };
    for (float time = 0; time < seconds && !isHurried; time += Time::realDelta) {
        _card->object.rotation = 5 * time / seconds * std::sin(time * 70);
        co_await NextFrame();
    }
}

void SpawnCeremony::Burst(Color color, float flash) {
    _burst->color = color;
    _burst->Play();
    Tween::Stop(*_flash);
    _flash->alpha = flash;
    Tween::Fade(*_flash, 0, 0.35f, Real(Ease::OutQuad));
}
