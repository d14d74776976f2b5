/*
 * Turns the rows of a check into concrete gear. The purchase methods need the requirement and tier
 * that areAllMissionRequirementsSatisfied writes into each row; they filter unowned gear by these,
 * unless the row already names the weapon, and leave the choice to FindBestPurchase. The slot
 * methods look instead for a drone that can carry a weapon category, among owned or unowned
 * drones. Null means that nothing fits.
 */
namespace Kestrova;

/// <summary>Chooses what the player is advised to buy or to fly.</summary>
partial class RecommendationSystemController
{
    public static RudidStaticData? GetRecommendedRudidForPurchase(StructMissionRequirementData row) => FindBestPurchase(
        StaticDataFinder.GetAllDrones().Where(drone => !PersistentDataManager.isRudidUnlocked(drone.pk)
            && drone.FitsTier(row.m_currentTierNumber) && drone.isRudidHasThisRating(row.m_requirement.m_MinimumRating)),
        drone => drone.GetRudidMaxRating());

    /// <summary>The best gear that the player can pay now, or else the cheapest, to save for.</summary>
    static T? FindBestPurchase<T>(IEnumerable<T> items, Func<T, float> rating) where T : GearStaticData
    {
        var affordable = items.Where(gear => CanPay(gear, CurrencyType.Standard) || CanPay(gear, CurrencyType.Premium));
        // Falls back when nothing payable has a rating above 0. With gold prices of 0, 300 and
        // 120, the 0 counts as int.MaxValue, so 120 wins.
        return FindBest(affordable, rating) ?? items.MinBy(gear => GetGoldPrice(gear));
    }

    /// <summary><see cref="int.MaxValue"/> for gear that isn't sold for gold.</summary>
    static int GetGoldPrice(GearStaticData gear)
    {
        var gold = gear.price.GetCurrencyValue(CurrencyType.Premium);
        return gold > 0 ? gold : int.MaxValue;
    }

    static bool CanPay(GearStaticData gear, CurrencyType currency) => PersistentDataManager.CanPurchase(currency, gear.price.GetCurrencyValue(currency));

    /// <summary>
    /// The kind of requirement decides: a fixed weapon is looked up by the key in the row, a
    /// category is searched, and anything else gives null.
    /// </summary>
    public static WeaponStaticData? GetRecommendedWepaonForPurchase(StructMissionRequirementData row) => row.m_requirement switch
    {
        { m_Type: MissionRequirementType.FixedWeponPK } => StaticDataFinder.GetWeapon($"{row.m_wepaonPk}"),
        StructWeaponCatagoryRequirement { m_Type: MissionRequirementType.WeaponGroup } requirement => FindBestPurchase(
            StaticDataFinder.GetAllWeapons().Where(weapon => weapon.type == requirement.m_WeaponCatagory
                && !PersistentDataManager.IsWeaponUnlocked(weapon.pk) && weapon.paramConfig?.IsComingSoon != true
                && weapon.FitsTier(row.m_currentTierNumber) && weapon.isWeaponHasThisRating(requirement.m_MinimumRating)),
            weapon => weapon.GetWeaponMaxRating()),
        _ => null,
    };

    public static RudidStaticData? GetOwnRudidHaveingSlotFor(WeaponStaticData.WeaponType category, int tier) =>
        FindDroneWithSlot(category, tier, PersistentDataManager.GetOwnRudidData());

    /// <summary>A drone with such a slot that the player has yet to buy.</summary>
    public static RudidStaticData? GetRudidHaveingSlotFor(WeaponStaticData.WeaponType category, int tier) =>
        FindDroneWithSlot(category, tier, StaticDataFinder.GetAllDrones().Where(drone => !PersistentDataManager.isRudidUnlocked(drone.pk)));

    /// <summary>
    /// A slot index below 0 means that the drone has no slot for the category; of the rest, the
    /// highest current rating wins.
    /// </summary>
    static RudidStaticData? FindDroneWithSlot(WeaponStaticData.WeaponType category, int tier, IEnumerable<RudidStaticData> drones) => FindBest(
        drones.Where(drone => drone.FitsTier(tier) && PersistentDataManager.GetSlotIndexForWeaponType(drone.pk, category) >= 0),
        drone => drone.GetRudidCurrentRating());
}
