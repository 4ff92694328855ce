/*
 * Drives one jointed figure: the playback chooses clips by state, the puppet holds outfit and
 * movement and paints them. Each change of clothes goes through Redress, which rebuilds the parts,
 * drops the cached frame and may restart the state. An update measures how fast the object really
 * travels, fits stride and rate to that, and ticks the puppet before the clip advances. Drawing
 * uses the same puppet, at the object's own place or fitted into its box.
 */
#include "engine/motion/figure/figure.h"

#include "engine/base/log.h"
#include "engine/motion/figure/puppet.h"
#include "engine/motion/lines.h"
#include "engine/scene/make.h"
#include "engine/world/camera.h"

COMPONENT(Figure);

const Controller& Figure::States() {
    static const Controller controller = [] {
        const string file = "clips/figure.states";
        Controller read = Controller::Parse(file, ReadContent(file));
        for (auto& state : read.states)  // a bad row shows now, not when somebody dies
            for (auto& choice : state.choices)
                for (const Clip* clip : choice.clips) BoundClip::Of(*clip);
        return read;
    }();
    return controller;
}

Figure::Figure() : Playback(States()), _puppet(std::make_unique<Puppet>()) {
    static unsigned made = 0;
    _variety = made++;
    Play("idle");
}
Figure::~Figure() = default;

void Figure::Bind(Binder& bind) {
    Renderer::Bind(bind);
    Playback::Bind(bind);
    string look, horse, state;
    bind("look", look);
    bind("horse", horse);
    bind("state", state);
    bind("shadow", hasShadow);
    // The look goes first, since it empties every slot, the horse's too; a horse named beside it
    // is put on afterwards.
    if (!look.empty()) SetLook(look);
    if (!horse.empty()) Wear(Slot::Horse, horse);
    if (!state.empty()) Play(state);
}

void Figure::SetLook(string_view look) {
    auto pieces = Wardrobe::FindLook(look);
    if (pieces.empty()) ReportMissing(Text("there is no look {0}", look));
    _puppet->outfit.pieces = {};
    _puppet->outfit.sorted.clear();
    for (const Piece* piece : pieces) _puppet->outfit.pieces[int(piece->slot)] = piece;
    Redress();
}

void Figure::Wear(Slot slot, string_view name) {
    const Piece* piece = name.empty() ? nullptr : Wardrobe::FindPiece(name);
    if (piece && piece->slot != slot) piece = nullptr;
    if (!piece && !name.empty()) ReportMissing(Text("there is no {0} {1}", ToText(slot), name));
    _puppet->outfit.pieces[int(slot)] = piece;
    if (slot == Slot::Horse) _puppet->outfit.sorted.clear();
    Redress();
}

void Figure::SortParts(const Map<string_view, int>& orders) {
    const Skeleton& skeleton = Skeleton::Get();
    Map<int, int> named;
    for (auto [bone, order] : orders) named[skeleton.RowOf(bone)] = order;
    std::array<std::pair<int, int>, Skeleton::mostBones> rank;
    // From the last drawn to the first, a bone without an order takes that of the one drawn after
    // it. With a, b, c, d and the orders b=5, d=1, c gets 1 and a gets 5; equal orders keep their
    // places, so it draws c, d, a, b.
    for (int order = 0, place = int(skeleton.riderOrder.size()); place-- > 0;) {
        int bone = skeleton.riderOrder[place];
        rank[bone] = {order = named.Get(bone, order), place};
    }
    std::ranges::sort(_puppet->outfit.sorted = skeleton.riderOrder, {}, [&](int bone) { return rank[bone]; });
}

void Figure::Redress() {
    _puppet->outfit.Assemble();
    _frame.reset();
    if (_clip->loop && !State().empty()) Play(State());  // another build may run otherwise
}

string_view Figure::Worn(Slot slot) const {
    const Piece* piece = _puppet->outfit.pieces[int(slot)];
    return piece ? piece->name : string_view();
}

float Figure::Height() const {
    constexpr float onFoot = 275, saddle = 50;
    return (onFoot + (IsRiding() ? saddle : 0)) * _puppet->outfit.armor->size / unitsPerWorldUnit;
}

Vec2 Figure::PlaceOf(string_view part) const {
    Vec2 place = _puppet->PoseNow().PlaceOf(Skeleton::Get().RowOf(part));
    // The pose has y downwards and knows nothing of the armor's size, hence the flip and the
    // factor.
    return object.WorldMatrix() * (Vec2{place.x, -place.y} * (_puppet->outfit.armor->size / unitsPerWorldUnit));
}

bool Figure::HasTrait(string_view trait) const {
    const Outfit& outfit = _puppet->outfit;
    return trait == outfit.weapon->attack || trait == outfit.armor->gait || (outfit.rides && trait == "horse");
}

void Figure::PlayOnTop(string_view clip) { _puppet->PlayOnTop(BoundClip::Of(Clip::Get(clip))); }
void Figure::Passed(double from, double to) { _puppet->Pass(from, to); }

void Figure::Began() {
    _puppet->Begin(BoundClip::Of(*_clip), _time);
    _travel.way = _travel.seconds = 0;
}

// How much faster than its clip it travels; 1 when it runs on the spot.
float Figure::Pace(const Matrix& place, float seconds) {
    Vec2 before = std::exchange(_travel.place, place.origin).value_or(place.origin);
    float ownSpeed = _puppet->GroundSpeed() * place.right.Length() / unitsPerWorldUnit * Rate();
    if (!(ownSpeed > 0)) return 1;
    constexpr float memory = 0.2f, slowest = 0.1f, fastest = 4;
    // Both sums fade alike, by a twelfth in a frame of 1/60 s, so their quotient is the mean speed
    // of about the last 0.2 s.
    float kept = std::max(1 - seconds / memory, 0.f), way = (place.origin - before).Length();
    if (way < 2 * fastest * ownSpeed * seconds) {  // else it was put somewhere else
        _travel.way = _travel.way * kept + way;
        _travel.seconds = _travel.seconds * kept + seconds;
    }
    float pace = _travel.seconds > 0 ? _travel.way / _travel.seconds / ownSpeed : 0;
    return pace < slowest ? 1 : std::min(pace, fastest);
}

// Who goes slowly takes both shorter and fewer steps; who goes fast cannot take much longer ones.
void Figure::Update() {
    Matrix place = object.WorldMatrix();
    float seconds = Delta(), pace = Pace(place, seconds);
    // Stride times rate makes up the pace, so the feet hold: a pace of 0.25 gives half the stride
    // at half the rate, 4 gives 1.15 at about 3.5.
    float stride = std::min(std::sqrt(pace), 1.15f), rate = Rate() * pace / stride;
    // This goes before Advance, for a burst born in Passed is stamped with the puppet's clock and
    // origin.
    _puppet->Tick(seconds, rate, stride, place.origin);
    Advance(seconds * rate);
}

void Figure::Disabled() {
    // After this the puppet has no clip and cannot be posed until Play gives it one.
    _puppet->Forget();
    _travel = {};
    Stop();
    Play("idle");
}

void Figure::Draw(const Painter& painter) const {
    constexpr Color fire = Color::Hex(0xFFF4B0);  // red that is thinned with white would be pink
    Color onBody = Lerp(fire, tint, tintShare);
    // At a share of 0.5 the body is half fire and half tint, the face half white and a quarter of
    // each.
    Puppet::Tint shown{onBody, Lerp(White, onBody, tintShare)};
    Rect area = object.box.Area();
    if (area.width <= 0 || area.height <= 0) return _puppet->Draw(painter, shown, hasShadow);
    if (!_frame) _frame = _puppet->Frame();
    float scale = std::min(area.width / _frame->width, area.height / _frame->height);
    // The ground lies above the lower edge by what the frame keeps below it for the shadow: 19
    // units at a scale of 2 raise it by 38.
    _puppet->Draw(painter.Within(Matrix::Of({0, area.Bottom() - _frame->Bottom() * scale}, 0, {scale, scale})), shown,
                  hasShadow);
}
