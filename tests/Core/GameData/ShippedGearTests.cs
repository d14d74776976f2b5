/*
 * Checks the shipped drones, weapons, bundles and gifts for gaps in their levels, prices, stats
 * and texts. The tests read the records that the game has built, and No_row_belongs_to_nothing
 * compares these with the raw rows to find any that were dropped or belong to nothing. AssertGear
 * holds the rules that drones and weapons share. As each test ends, Dispose fails it if the game
 * has logged an error since the data was loaded.
 */
namespace Kestrova.Tests;

public sealed class ShippedGearTests : IDisposable
{
    /// <summary>
    /// The levels that each drone and weapon must have; 0 is the one without an upgrade price.
    /// </summary>
    static readonly int[] levels = [0, 1, 2, 3, 4, 5];

    readonly ShippedData data = new();

    public void Dispose()
    {
        // Ends the game before the check, so that errors logged on the way out count as well.
        data.Dispose();
        Assert.True(data.Faults.Count == 0, string.Join('\n', data.Faults));
    }

    static void AssertText(string key) => Assert.False(LocalizationPlatform.GetEnglishText(key).StartsWith(']'), key);

    static void AssertGear<T>(GearStaticData<T> gear) where T : struct, Enum
    {
        Assert.Equal(levels, gear.LevelWiseUpgrade.Keys.Order());
        Assert.All(levels, level =>
        {
            var hasPrice = gear.LevelWiseUpgrade[level].price.IsActive();
            // Works both ways: level 0 must be without a price, and each later level must have
            // one.
            Assert.Equal(level > 0, hasPrice);
        });
        // Sorted by rating and sorted by level, the rows must come in the same order, so an
        // upgrade can't lower the rating: 10, 30, 20 would fail.
        Assert.Equal(gear.LevelWiseUpgrade.Values.OrderBy(row => row.Rating), gear.LevelWiseUpgrade.Values.OrderBy(row => row.level));
        Assert.Equal(1, gear.minTier);
        Assert.Equal(9, gear.maxTier);
        Assert.True(gear.IsOnSale(), gear.pk);
        Assert.Equal("10", gear.paramConfig!.fullUpgradeDiscount);
        AssertText(gear.nameKey);
        AssertText(gear.descriptionKey);
    }

    [Fact]
    public void Drones_have_every_stat_and_slot_at_every_level()
    {
        var drones = StaticDataFinder.GetAllDrones();
        // Prints the enum value instead of the pk, so this also shows that the keys were turned
        // into the right values, in this order.
        Assert.Equal(["DZ1", "DZ2", "DZ3"], drones.Select(drone => $"{drone.droenPkAsEnum}"));
        Assert.All(drones, drone =>
        {
            AssertGear(drone);
            foreach (var stat in new[] { ERudidStatType.Armor, ERudidStatType.CounterMeasures, ERudidStatType.RadarRadius,
                ERudidStatType.Stealth })
                Assert.All(levels, level => Assert.True(drone.GetStatValue(stat, level) > 0));

            var loadouts = drone.upgradeLoadoutLevels;
            // The loadouts must be numbered from 0 without a gap and stand in that order.
            Assert.Equal(Enumerable.Range(0, loadouts.Count), loadouts.Select(row => row.level));
            // The first loadout comes with the drone. Each further one needs an upgrade row for
            // WeaponSlots that leads to it, so four loadouts need three rows.
            Assert.Equal(loadouts.Count - 1, drone.upgradeStatLevels.Count(row => row.statType == ERudidStatType.WeaponSlots));
            Assert.All(loadouts, row =>
            {
                // A loadout has no price of its own.
                Assert.False(row.price.IsActive());
                var slots = Enumerable.Range(0, 5).Select(row.GetSlotType).ToArray();
                // False sorts before true and the sort keeps the order of equals, so the list
                // stays the same only if the unavailable slots are all at the end. An open slot
                // behind an unavailable one fails.
                Assert.Equal(slots.OrderBy(slot => slot == ESlotType.NotAvailable), slots);
            });
        });
    }

    [Fact]
    public void Weapons_have_every_stat_at_every_level()
    {
        var weapons = StaticDataFinder.GetAllWeapons();
        Assert.Contains(weapons, weapon => weapon.pk == "Cannon_K4C1");
        Assert.All(weapons, weapon =>
        {
            AssertGear(weapon);
            Assert.Equal(weapon.pk, $"{weapon.weaponPKAsEnum}");
            // The part of the key before the underscore must name the type: Cannon_K4C1 is a
            // Cannon.
            Assert.Equal($"{weapon.type}", weapon.pk.Split('_')[0]);
            Assert.Equal(1, weapon.BonusDamage);   // a factor
            // Cannons are limited by heat, all other weapons by a clip and its reload, so each has
            // stats that the other lacks.
            WeaponStatType[] stats = weapon.type == WeaponStaticData.WeaponType.Cannon
                ? [WeaponStatType.Damage, WeaponStatType.FireRate, WeaponStatType.Accuracy, WeaponStatType.Overheat,
                    WeaponStatType.CoolDown]
                : [WeaponStatType.Damage, WeaponStatType.FireRate, WeaponStatType.AreaDamage, WeaponStatType.AreaOfEffect,
                    WeaponStatType.Capacity, WeaponStatType.Reload];
            // A cannon has 5 stats at 6 levels, so 30 rows, and other weapons have 36. Together
            // with the check of each value below, this rules out both missing and surplus rows.
            Assert.Equal(stats.Length * levels.Length, weapon.upgradeStatLevels.Count);
            Assert.All(levels, level =>
            {
                Assert.All(stats, stat => Assert.True(weapon.GetWeaponStatValue(stat, level) > 0));
                Assert.All(stats, stat => Assert.InRange(weapon.GetWeaponStatBarPercentage(stat, level), 1, 100));
                // This check and the two below run for every weapon, also where its type has no
                // such stat, so the value given for an absent stat has to pass too.
                Assert.True(weapon.GetWeaponStatValue(WeaponStatType.FireRate, level) < 1);   // seconds between shots
                Assert.True(weapon.GetWeaponStatValue(WeaponStatType.Accuracy, level) <= 0.01f);   // scatter
                Assert.True(float.IsInteger(weapon.GetWeaponStatValue(WeaponStatType.Capacity, level)));
            });
        });
    }

    [Fact]
    public void No_row_belongs_to_nothing()
    {
        // Built from the loaded records, so a row whose drone or weapon was dropped on loading
        // counts as belonging to nothing.
        var gear = StaticDataFinder.GetAllDrones().Select(drone => drone.pk)
            .Concat(StaticDataFinder.GetAllWeapons().Select(weapon => weapon.pk)).ToList();
        var bundles = ShippedData.Rows<StoreJsonData>("storeData").ConvertAll(row => row.pk);
        Assert.All(
        [
            .. ShippedData.Rows<RudidStatUpgradeJsonData>("dronestatupgrade").Select(row => row.owner),
            .. ShippedData.Rows<RudidLoadoutJsonData>("droneloadoutupgrade").Select(row => row.owner),
            .. ShippedData.Rows<WeaponStatUpgradeJsonData>("weaponstatupgrade").Select(row => row.owner),
            .. ShippedData.Rows<RudidWeaponLevelUpgradePriceJsonData>("rudidLevelPrice").Select(row => row.owner),
            .. ShippedData.Rows<RudidWeaponLevelUpgradePriceJsonData>("WeaponLevelPrice").Select(row => row.owner),
        ], owner => Assert.Contains(owner, gear));
        // Sorted with duplicates kept: each drone, weapon and bundle has exactly one row in the
        // shop's table, and no row is left over.
        Assert.Equal(gear.Concat(bundles).Order(), ShippedData.Rows<PmtParamConfig>("ParamConfig").Select(row => row.pk).Order());
        // Fewer records than rows would mean that loading has dropped some.
        Assert.Equal(gear.Count, ShippedData.Rows<RudidStaticJsonData>("rudid").Count + ShippedData.Rows<WeaponStaticJsonData>("weapons")
            .Count);
        // The lite table may be shorter, but it can't name anything that has no full entry.
        Assert.DoesNotContain(ShippedData.Rows<PmtParamConfig>("ParamConfigLite"), row => StaticDataManager.GetParamConfig(row.pk) is null);
    }

    [Fact]
    public void Bundles_and_gifts_can_be_bought_and_given()
    {
        var bundles = StaticDataFinder.GetAllContentBundles();
        // Exactly one row of items for each bundle, so a bundle with several items has to list
        // them in a single row.
        Assert.Equal(ShippedData.Rows<StoreItemJsonData>("contentbundleitem").Select(row => row.fields.owner).Order(),
            bundles.Select(bundle => bundle.pk).Order());
        Assert.All(bundles, bundle =>
        {
            Assert.True(bundle.IsOnSale() && bundle.type != ContentBundleType.None);
            AssertText(bundle.displayNameKey);
            // Both values have to be read before UpdatePmtConfig, which overwrites them; the
            // comparison then shows that the bundle's own row and the shop's agree.
            var currency = bundle.purchaseCurrencyType;
            var price = bundle.regularPrice;
            bundle.UpdatePmtConfig();   // takes over the shop's price
            Assert.Equal(currency, bundle.purchaseCurrencyType);
            Assert.Equal(price, bundle.regularPrice);
            Assert.NotEqual(PurchaseCurrencyType.IAP, currency);
            if (bundle.type is not (ContentBundleType.Bundle or ContentBundleType.StarterPack))
                Assert.Single(bundle.items);

            // A gift, weapon or Zuvez item has to lead to a record; for other types, such as
            // currency, a positive amount is enough.
            Assert.All(bundle.items, item => Assert.True(item.amount > 0
                && (item.type is not (ContentItemType.Gift or ContentItemType.Weapon or ContentItemType.Zuvez)
                    || item.gift != null || item.weapon != null || item.rudid != null)));
        });

        GiftType[] unusedTypes = [GiftType.Sabotage, GiftType.Reinforcement, GiftType.UpgradeKit, GiftType.CarePackage, GiftType.AdvancedRadar,
            GiftType.ProximityMine];
        var gifts = StaticDataFinder.GetAllGifts();
        // Except leaves the boosters that have no row, so an empty result means that all of them
        // can be given.
        Assert.Empty(GiftStaticData.boosterGifts.Except(gifts.Select(gift => gift.type)));
        Assert.Empty(gifts.Select(gift => gift.type).Intersect(unusedTypes));
        Assert.All(gifts, gift =>
        {
            // Key and enum name must be the same, since the key also forms the name of the gift's
            // attribute, Gift_ and the pk.
            Assert.Equal(gift.pk, $"{gift.type}");
            Assert.NotNull(StaticDataFinder.GetItemAttribute($"Gift_{gift.pk}"));
            Assert.All(gift.attributesList, attribute => AssertText(attribute.nameKey));
            AssertText(gift.descriptionKey);
        });
    }
}
