/*
 * Spends the player's money between missions. Spend first checks whether advised gear is nearly
 * within reach, and if so buys nothing. Otherwise it takes the cheapest affordable offer again and
 * again, and GetOffers builds the list anew each time, because a purchase changes the money, the
 * levels and what counts as better. Money and gear live in PersistentDataManager and the static
 * data, so this class holds no state of its own.
 */
namespace Kestrova.Benchmarks.Campaign;

/// <summary>Buys the cheapest gear that helps, unless the player is saving for what a mission advises.</summary>
static class Shopper
{
    /// <summary>Gold kept for repairs.</summary>
    const int GoldReserve = 8;

    /// <summary>
    /// Used only to rank offers: 400 cash plus 10 gold counts as 1200.
    /// </summary>
    const int CashPerGold = 80;

    /// <summary>The player saves for advised gear that they can pay after this many more missions.</summary>
    const int SavingMissions = 2;

    /// <summary>
    /// Both prices must be affordable. Gold is checked against the reserve only if the offer costs
    /// gold.
    /// </summary>
    sealed record Offer(int Cash, int Gold, Action Take);

    static int Cash => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Standard}");
    static int Gold => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Premium}");
    static RudidStaticData Drone => PersistentDataManager.GetSelectedRudid()!;

    /// <summary>Call it once the player has bought all advised gear that they can pay now.</summary>
    public static void Spend(MissionStaticData mission)
    {
        var requirements = RecommendationSystemController.Instance.areAllMissionRequirementsSatisfied(mission).m_MissionRequirementList;
        // Rows that need no cash are dropped. If none is left, int.MaxValue makes the check below
        // fail, and the player is free to spend.
        var neededCash = requirements.Select(CashFor).Where(price => price > 0).DefaultIfEmpty(int.MaxValue).Min();
        // With 1000 cash and a reward of 300, the player saves for anything cheaper than 1600.
        if (neededCash < Cash + SavingMissions * (mission.objectiveReward?.GetCashReward() ?? 0))
            return;

        // Ends only when no affordable offer is left, so taking an offer must use up money or
        // remove it from GetOffers.
        while (FindCheapestOffer() is { } offer)
            offer.Take();
    }

    /// <summary>Finds the cheapest offer that the player can pay. Null if there is none.</summary>
    static Offer? FindCheapestOffer() => GetOffers().Where(offer => Cash >= offer.Cash && (offer.Gold == 0 || Gold - GoldReserve >= offer.Gold))
        .MinBy(offer => offer.Cash + offer.Gold * CashPerGold);

    /// <summary>
    /// A purchase looks for a weapon first and then for a drone. Zero means that there is no cash
    /// price to save for, and Spend ignores it.
    /// </summary>
    static int CashFor(StructMissionRequirementData row) => row.m_ActionRequired switch
    {
        RecommendationAction.Upgrade => RecommendedScript.CostOf(row)?.getValue ?? 0,
        RecommendationAction.Purchase => (RecommendationSystemController.GetRecommendedWepaonForPurchase(row)
            ?? (GearStaticData?)RecommendationSystemController.GetRecommendedRudidForPurchase(row))?.price.GetCurrencyValue(CurrencyType.Standard) ?? 0,
        _ => 0,
    };

    static IEnumerable<Offer> GetOffers()
    {
        var carriedWeapons = RecommendationSystemController.FindCarriedWeapons(Drone.droenPkAsEnum);
        foreach (var gear in carriedWeapons.Append<GearStaticData>(Drone))
            if (!gear.IsFullyUpgraded)
                yield return new(CostUpTo(gear, gear.CurrentUpgradeLevel + 1), 0, () => Upgrade(gear, gear.CurrentUpgradeLevel + 1));

        // A negative slot index rules out weapon types that the drone can't carry. If no weapon of
        // the type is carried, the comparison starts from a rating of 0.
        foreach (var weapon in StaticDataFinder.GetAllWeapons())
            if (PersistentDataManager.GetSlotIndexForWeaponType(Drone.pk, weapon.type) >= 0)
                foreach (var offer in GetBetterOffers(weapon, carriedWeapons.Find(other => other.type == weapon.type)))
                    yield return offer;

        foreach (var drone in StaticDataFinder.GetAllDrones())
            foreach (var offer in GetBetterOffers(drone, Drone))
                yield return offer;
    }

    /// <summary>New gear, with as many upgrades as it needs to be better than the player's own.</summary>
    static IEnumerable<Offer> GetBetterOffers(GearStaticData gear, GearStaticData? current)
    {
        // Compares the highest reachable ratings, so gear that is weaker now but can grow further
        // still counts. An equal maximum is not enough.
        if (gear.IsOwned || !gear.IsOnSale() || gear.MaxRating <= (current?.MaxRating ?? 0))
            yield break;

        // The level at which the new gear catches up with the current rating; negative results
        // become 0, meaning no upgrades.
        var level = Math.Max(0, gear.GetUpgradeLvelForRating(current?.CurrentRating ?? 0));
        foreach (var currency in new[] { CurrencyType.Standard, CurrencyType.Premium })
        {
            var price = gear.price.GetCurrencyValue(currency);
            if (price <= 0)
                continue;

            var isForCash = currency == CurrencyType.Standard;
            // Upgrades cost cash even when the gear is paid in gold. Gear for 500 cash or 20 gold
            // with upgrades for 300 gives offers of 800 cash, and of 300 cash plus 20 gold.
            yield return new(CostUpTo(gear, level) + (isForCash ? price : 0), isForCash ? 0 : price, () =>
            {
                // Equip sorts weapons by current rating, so the upgrades must come before it.
                Buy(gear, currency);
                Upgrade(gear, level);
                Equip(gear);
            });
        }
    }

    /// <summary>The price of all upgrades up to a level, in cash.</summary>
    static int CostUpTo(GearStaticData gear, int level) => gear.GetUpgradeCost(gear.GetRatingForLevel(level)).getPrimaryCurrencyValue;

    static void Buy(GearStaticData gear, CurrencyType currency)
    {
        if (gear is WeaponStaticData weapon)
            WeaponPersistentData.WeaponPurchase(weapon, currency, _isTierLevelLock: false);
        else
            RudidPersistentData.RudidPurchase((RudidStaticData)gear, currency, isTierLevelLock: false);
    }

    static void Upgrade(GearStaticData gear, int level)
    {
        // TryPurchase takes the money as part of this check, so it must come last: a level already
        // reached costs nothing, and an unpaid one is not set.
        if (level <= gear.CurrentUpgradeLevel || !PersistentDataManager.TryPurchase(CurrencyType.Standard, CostUpTo(gear, level), "Upgrade", "Upgrade_Sink", 1))
            return;

        if (gear is WeaponStaticData weapon)
            weapon.SetWeponToLevel(level);
        else
            ((RudidStaticData)gear).SetRudidToLevel(level);
    }

    static void Equip(GearStaticData gear)
    {
        // A new drone must be selected before the loop, which equips whatever Drone then returns.
        if (gear is RudidStaticData drone)
        {
            PersistentDataManager.SetDefaultLoadout(drone);
            PersistentDataManager.SetCurrentRudid(drone.pk);
        }

        // Weapons are equipped from weakest to strongest, so the best of each type comes last.
        // ToArray fixes the order before the first one is equipped.
        foreach (var weapon in StaticDataFinder.GetAllWeapons().Where(weapon => weapon.IsOwned).OrderBy(weapon => weapon.CurrentRating).ToArray())
            PersistentDataManager.ForceEquipWeapon(Drone.pk, weapon.weaponPKAsEnum);
    }
}
