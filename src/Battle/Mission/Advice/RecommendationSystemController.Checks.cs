/*
 * Judges one requirement at a time and answers with a row that holds the action to take and, where
 * it is known, the gear. areAllMissionRequirementsSatisfied calls the Check overload that suits
 * the requirement, then adds the requirement and the tier to the row. The checks look at what is
 * in use first, then at what the player owns, and fall back to a purchase. A null row leaves the
 * requirement out of the result.
 */
using static Kestrova.RecommendationAction;

namespace Kestrova;

partial class RecommendationSystemController
{
    static StructMissionRequirementData CreateRow(RudidStaticData drone, RecommendationAction action) =>
        new() { m_rudidPk = drone.droenPkAsEnum, m_ActionRequired = action, m_currentrating = drone.GetRudidCurrentRating() };

    static StructMissionRequirementData CreateRow(WeaponStaticData weapon, RecommendationAction action) => new()
    {
        m_wepaonPk = weapon.weaponPKAsEnum, m_ActionRequired = action, m_currentrating = weapon.GetWeaponCurrentRating(),
    };

    static StructMissionRequirementData Check(StructRudidRequirement requirement, RudidType current, bool isCurrentDroneAllowed, int tier)
    {
        // With None the mission accepts any drone, so the current one is measured; otherwise the
        // named drone is.
        var drone = StaticDataFinder.GetRudid($"{(requirement.m_RudidPK == RudidType.None ? current : requirement.m_RudidPK)}");
        // Without a record the comparison with null is false, so the rating counts as not reached.
        var isReached = drone?.GetRudidCurrentRating() >= requirement.m_MinimumRating;
        if (drone != null && requirement.m_RudidPK == current)
            return CreateRow(drone, isReached ? NoAction : Upgrade);

        // A named drone that gets here isn't in use or has no record. Ownership alone decides
        // between equipping and buying; its rating plays no part.
        if (requirement.m_RudidPK != RudidType.None)
            return drone != null && PersistentDataManager.isRudidUnlocked(drone.pk)
                ? CreateRow(drone, Equipped)   // advises to equip it
                : new() { m_rudidPk = requirement.m_RudidPK, m_ActionRequired = Purchase };

        if (drone is null || !isCurrentDroneAllowed)
            return AdviseOtherDrone(requirement, current, tier);

        if (isReached)
            return CreateRow(drone, NoAction);

        // For a minimum of 5, a drone rated 3 gets Upgrade if its upgrades can reach 5; otherwise
        // another drone is advised.
        return drone.isRudidHasThisRating(requirement.m_MinimumRating)   // with all upgrades
            ? CreateRow(drone, Upgrade)
            : AdviseOtherDrone(requirement, current, tier);
    }

    static StructMissionRequirementData Check(StructWeaponCatagoryRequirement requirement, List<WeaponStaticData> carriedWeapons, int tier)
    {
        // Only the first carried weapon of the category is looked at; if it doesn't fit the tier,
        // another is sought.
        var weapon = carriedWeapons.Find(item => item.type == requirement.m_WeaponCatagory);
        if (weapon is null || !weapon.FitsTier(tier))
            return AdviseOtherWeapon(requirement, carriedWeapons, tier);

        return CheckRating(weapon, requirement.m_MinimumRating) ?? AdviseOtherWeapon(requirement, carriedWeapons, tier);
    }

    /// <summary>Null for a carried weapon that can never be good enough: it doesn't hold the player back.</summary>
    static StructMissionRequirementData? Check(StructWeaponRequirement requirement, List<WeaponStaticData> carriedWeapons)
    {
        // A key without a record gives no row, so IsAllRequiremntsSatisfied doesn't count the
        // requirement.
        if (StaticDataFinder.GetWeapon($"{requirement.m_WeaponPK}") is not { } weapon)
            return null;

        if (carriedWeapons.Contains(weapon))
            return CheckRating(weapon, requirement.m_MinimumRating);

        return PersistentDataManager.IsWeaponUnlocked(weapon.pk)
            ? CreateRow(weapon, Equipped)
            : new() { m_wepaonPk = requirement.m_WeaponPK, m_ActionRequired = Purchase };
    }

    /// <summary>Null for a weapon that no upgrade makes good enough.</summary>
    static StructMissionRequirementData? CheckRating(WeaponStaticData weapon, float minimumRating)
    {
        if (weapon.GetWeaponCurrentRating() >= minimumRating)
            return CreateRow(weapon, NoAction);

        return weapon.isWeaponHasThisRating(minimumRating) ? CreateRow(weapon, Upgrade) : null;
    }

    /// <summary>Advises another drone that the player owns, or one to buy.</summary>
    static StructMissionRequirementData AdviseOtherDrone(IMissionRequirement requirement, RudidType current, int tier)
    {
        // Filters by what upgrades can reach, so the advised drone may still be below the minimum
        // when it is equipped.
        var others = PersistentDataManager.GetOwnRudidData().Where(drone => drone.droenPkAsEnum != current
            && drone.FitsTier(tier) && drone.isRudidHasThisRating(requirement.m_MinimumRating));
        var best = FindBest(others, drone => drone.GetRudidCurrentRating());
        // This Purchase row names no drone; GetRecommendedRudidForPurchase picks one from the
        // row's requirement and tier.
        return best is null ? new() { m_ActionRequired = Purchase } : CreateRow(best, Equipped);
    }

    /// <summary>Advises another weapon that the player owns, or one to buy.</summary>
    static StructMissionRequirementData AdviseOtherWeapon(StructWeaponCatagoryRequirement requirement, List<WeaponStaticData> carriedWeapons, int tier)
    {
        // Carried weapons are left out, because the advice to equip them would be empty.
        var others = (PersistentDataManager.GetUnlockWeaponWithcatagory(requirement.m_WeaponCatagory) ?? []).Where(weapon =>
            !carriedWeapons.Contains(weapon) && weapon.FitsTier(tier) && weapon.isWeaponHasThisRating(requirement.m_MinimumRating));
        var best = FindBest(others, weapon => weapon.GetWeaponCurrentRating());
        return best is null ? new() { m_ActionRequired = Purchase } : CreateRow(best, Equipped);
    }

    /// <summary>The item with the highest rating, the first of equals. Gear without a rating is never advised.</summary>
    static T? FindBest<T>(IEnumerable<T> items, Func<T, float> rating) where T : class =>
        items.Where(item => rating(item) > 0).MaxBy(rating);
}
