#pragma once
#include "core/defs/Items.h"

// Spare copies of one country and grade, laid out for fusing. Four make an attempt, which brings a card of the next
// grade, or one of the same and a point. Points buy cards of the next grade.
class PartnerFusion {
public:
    using Copies = Map<int, int64_t>;  // by partner
    static constexpr string_view grades[] = {"D", "C", "B", "A", "S", "SS"};

    Define::PartnerCountryType country = Define::PartnerCountryType::Wee;
    int gradeIndex = 0;
    Copies cards;

    string_view nowGrade() const { return grades[gradeIndex]; }
    string_view NextGrade() const { return grades[gradeIndex + 1]; }

    static bool NeedsAwakening(int partnerID);
    int64_t CopiesLeft(int partnerID) const;
    void Add(int partnerID);
    void Remove(int partnerID);
    void AddAll();
    void KeepToHeld();     // copies may have been spent since they were laid out
    bool CanFuse() const;  // there are enough copies, laid out or not
    int64_t NowPossibleFusionCount() const;
    Copies Fuse();  // what came of it; empty below four cards

    int64_t Points() const;
    int64_t PointsPerReward() const;
    int64_t Rewards() const { return Points() / PointsPerReward(); }
    Copies Claim(bool isAll);  // empty with too few points

    bool HasWork() const { return CanFuse() || Rewards() > 0; }
};
