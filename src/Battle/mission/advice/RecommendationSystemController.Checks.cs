using static Kestrova.RecommendationAction;

namespace Kestrova;

partial class RecommendationSystemController
{
    static StructMissionRequirementData Row(RudidStaticData drone, RecommendationAction action) =>
        new() { m_rudidPk = drone.droenPkAsEnum, m_ActionRequired = action, m_currentrating = drone.GetRudidCurrentRating() };

    static StructMissionRequirementData Row(WeaponStaticData weapon, RecommendationAction action) => new()
    {
        m_wepaonPk = weapon.weaponPKAsEnum, m_ActionRequired = action, m_currentrating = weapon.GetWeaponCurrentRating(),
    };

    static StructMissionRequirementData Check(StructRudidRequirement asked, RudidType current, bool isValid, int tier)
    {
        var drone = StaticDataFinder.GetRudid($"{(asked.m_RudidPK == RudidType.None ? current : asked.m_RudidPK)}");
        var isReached = drone?.GetRudidCurrentRating() >= asked.m_MinimumRating;
        if (drone != null && asked.m_RudidPK == current)
            return Row(drone, isReached ? NoAction : Upgrade);

        if (asked.m_RudidPK != RudidType.None)
            return drone != null && PersistentDataManager.isRudidUnlocked(drone.pk) ? Row(drone, Equipped)
                : new() { m_rudidPk = asked.m_RudidPK, m_ActionRequired = Purchase };

        return drone is null || !isValid ? FindDrone(asked, current, tier)
            : isReached ? Row(drone, NoAction)
            : drone.isRudidHasThisRating(asked.m_MinimumRating) ? Row(drone, Upgrade)
            : FindDrone(asked, current, tier);
    }

    static StructMissionRequirementData Check(StructWeaponCatagoryRequirement asked, List<WeaponStaticData> carried, int tier)
    {
        var weapon = carried.Find(one => one.type == asked.m_WeaponCatagory);
        return weapon is null || !weapon.FitsTier(tier) ? FindWeapon(asked, carried, tier)
            : weapon.GetWeaponCurrentRating() >= asked.m_MinimumRating ? Row(weapon, NoAction)
            : weapon.isWeaponHasThisRating(asked.m_MinimumRating) ? Row(weapon, Upgrade)
            : FindWeapon(asked, carried, tier);
    }

    /// <summary>Null for a carried weapon that can never be good enough: it doesn't hold the player back.</summary>
    static StructMissionRequirementData? Check(StructWeaponRequirement asked, List<WeaponStaticData> carried) =>
        StaticDataFinder.GetWeapon($"{asked.m_WeaponPK}") is not { } weapon ? null
        : !carried.Contains(weapon) ? PersistentDataManager.IsWeaponUnlocked(weapon.pk) ? Row(weapon, Equipped)
            : new() { m_wepaonPk = asked.m_WeaponPK, m_ActionRequired = Purchase }
        : weapon.GetWeaponCurrentRating() >= asked.m_MinimumRating ? Row(weapon, NoAction)
        : weapon.isWeaponHasThisRating(asked.m_MinimumRating) ? Row(weapon, Upgrade)
        : null;

    /// <summary>Advises another drone that the player owns, or one to buy.</summary>
    static StructMissionRequirementData FindDrone(IMissionRequirement asked, RudidType current, int tier) =>
        Best(PersistentDataManager.GetOwnRudidData().Where(drone => drone.droenPkAsEnum != current
            && drone.FitsTier(tier) && drone.isRudidHasThisRating(asked.m_MinimumRating)),
            drone => drone.GetRudidCurrentRating()) is { } best
            ? Row(best, Equipped)
            : new() { m_ActionRequired = Purchase };

    /// <summary>Advises another weapon that the player owns, or one to buy.</summary>
    static StructMissionRequirementData FindWeapon(StructWeaponCatagoryRequirement asked, List<WeaponStaticData> carried,
        int tier) =>
        Best((PersistentDataManager.GetUnlockWeaponWithcatagory(asked.m_WeaponCatagory) ?? [])
            .Where(weapon => !carried.Contains(weapon) && weapon.FitsTier(tier)
                && weapon.isWeaponHasThisRating(asked.m_MinimumRating)),
            weapon => weapon.GetWeaponCurrentRating()) is { } best
            ? Row(best, Equipped)
            : new() { m_ActionRequired = Purchase };

    /// <summary>The item with the highest rating, the first of equals. Gear without a rating is never advised.</summary>
    static T? Best<T>(IEnumerable<T> from, Func<T, float> rating) where T : class =>
        from.Where(one => rating(one) > 0).MaxBy(rating);
}
