#include "tools/sound/music/harmony.h"

#include "tools/sound/signal/pitch.h"

namespace {
const Note* SoundingAt(const Voice& voice, double step) {
    for (const Note& note : voice.notes)
        if (note.at <= step + instant && note.End() > step + instant) return &note;
    return nullptr;
}

struct Reviewer {
    const Score& score;
    vector<string> faults;

    void Fault(const Voice& voice, double step, const string& what) {
        faults.push_back(voice.name + ", bar " + std::to_string(int(step / score.bar) + 1) + ": " + what);
    }

    void CheckTones(const Voice& voice) {
        for (const Note& note : voice.notes) {
            if (note.key < voice.lowest || note.key > voice.highest)
                Fault(voice, note.at, NameOfKey(note.key) + " is out of range");
            const Chord& chord = score.ChordAt(note.at);
            bool isStressed = note.length >= score.beat || std::fmod(note.at, score.beat) == 0;
            if (isStressed && !chord.Holds(note.key) && chord.Holds(note.key - 1))
                Fault(voice, note.at, NameOfKey(note.key) + " rubs against " + chord.name);
        }
    }

    void CheckLeaps(const Voice& voice) {
        int before = 0;
        for (size_t i = 1; i < voice.notes.size(); i++) {
            const Note &from = voice.notes[i - 1], &to = voice.notes[i];
            if (from.at == to.at) continue;
            int leap = to.key - from.key, size = std::abs(leap);
            if (size == 6 || size == 11 || (size > 12 && voice.name != "bass"))
                Fault(voice, to.at, "an awkward leap of " + std::to_string(leap));
            if (std::abs(before) > 7 && size > 5 && leap * before > 0) Fault(voice, to.at, "two leaps the same way");
            before = leap;
        }
    }

    void CheckParallels(const Voice& voice, const Voice& other) {
        for (double step = score.beat; step < score.Steps(); step += score.beat) {
            const Note *from = SoundingAt(voice, step - score.beat), *to = SoundingAt(voice, step);
            const Note *otherFrom = SoundingAt(other, step - score.beat), *otherTo = SoundingAt(other, step);
            if (!from || !to || !otherFrom || !otherTo) continue;
            int interval = std::abs(to->key - otherTo->key) % 12;
            bool walkTogether = (to->key - from->key) * (otherTo->key - otherFrom->key) > 0 &&
                                std::abs(from->key - otherFrom->key) % 12 == interval;
            if (walkTogether && (interval == 0 || interval == 7))
                Fault(voice, step, (interval ? "parallel fifths with " : "parallel octaves with ") + other.name);
        }
    }

    // A semitone or a minor ninth, held for a beat.
    void CheckRubs(const Voice& upper, const Voice& lower) {
        for (const Note& high : upper.notes)
            for (const Note& low : lower.notes) {
                double from = std::max(low.at, high.at), to = std::min(low.End(), high.End());
                if ((high.key - low.key) % 12 == 1 && to - from >= score.beat)
                    Fault(upper, from, NameOfKey(high.key) + " rubs against " + lower.name);
            }
    }
};
}

vector<string> FaultsOfHarmony(const Score& score) {
    Reviewer reviewer{score};
    auto holdsTones = [](const Voice& voice) { return voice.IsMelody() || voice.kind == Voice::Pad; };
    for (const Voice& voice : score.voices) {
        if (voice.IsMelody()) {
            reviewer.CheckTones(voice);
            reviewer.CheckLeaps(voice);
        }
        for (const Voice& other : score.voices) {
            if (&voice < &other && voice.IsMelody() && other.IsMelody()) reviewer.CheckParallels(voice, other);
            if (holdsTones(voice) && holdsTones(other)) reviewer.CheckRubs(voice, other);
        }
    }
    return reviewer.faults;
}
