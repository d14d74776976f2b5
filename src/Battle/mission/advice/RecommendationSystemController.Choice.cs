namespace Kestrova;

/// Chooses what the player is advised to buy or to fly.
partial class RecommendationSystemController
{
    public static RudidStaticData? GetRecommendedRudidForPurchase(StructMissionRequirementData row) => Best(
        StaticDataFinder.GetAllDrones().Where(drone => !PersistentDataManager.isRudidUnlocked(drone.pk)
            && drone.FitsTier(row.m_currentTierNumber) && drone.isRudidHasThisRating(row.m_requirement.m_MinimumRating)),
        drone => drone.GetRudidMaxRating());

    public static WeaponStaticData? GetRecommendedWepaonForPurchase(StructMissionRequirementData row) => row.m_requirement switch
    {
        { m_Type: MissionRequirementType.FixedWeponPK } => StaticDataFinder.GetWeapon($"{row.m_wepaonPk}"),
        StructWeaponCatagoryRequirement { m_Type: MissionRequirementType.WeaponGroup } asked => Best(
            StaticDataFinder.GetAllWeapons().Where(weapon => weapon.type == asked.m_WeaponCatagory
                && !PersistentDataManager.IsWeaponUnlocked(weapon.pk) && weapon.paramConfig?.IsComingSoon != true
                && weapon.FitsTier(row.m_currentTierNumber) && weapon.isWeaponHasThisRating(asked.m_MinimumRating)),
            weapon => weapon.GetWeaponMaxRating()),
        _ => null,
    };

    public static RudidStaticData? GetOwnRudidHaveingSlotFor(WeaponStaticData.WeaponType category, int tier) =>
        WithSlotFor(category, tier, PersistentDataManager.GetOwnRudidData());

    /// Among the drones that the player has yet to buy.
    public static RudidStaticData? GetRudidHaveingSlotFor(WeaponStaticData.WeaponType category, int tier) =>
        WithSlotFor(category, tier, StaticDataFinder.GetAllDrones().Where(drone => !PersistentDataManager.isRudidUnlocked(drone.pk)));

    static RudidStaticData? WithSlotFor(WeaponStaticData.WeaponType category, int tier, IEnumerable<RudidStaticData> from) => Best(
        from.Where(drone => drone.FitsTier(tier) && PersistentDataManager.GetSlotIndexForWeaponType(drone.pk, category) >= 0),
        drone => drone.GetRudidCurrentRating());
}
