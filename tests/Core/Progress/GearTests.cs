/*
 * Checks what a player owns and equips: drones, weapons, their upgrade levels and gifts. The tests
 * change these through PersistentDataManager and read them back through it, with drones and
 * weapons looked up in StaticDataFinder. The current drone and the weapons in its slots depend on
 * the static PersistentDataManager.gameMode, so it has to be set before they are read or changed.
 */
namespace Kestrova.Tests;

public sealed class GearTests : IDisposable
{
    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Modes_that_are_flown_alike_share_a_drone_and_its_weapons()
    {
        PersistentDataManager.UnlockRudid("DZ2");
        PersistentDataManager.gameMode = GameMode.StoryMode;
        Assert.True(PersistentDataManager.SetCurrentRudid("DZ2"));
        // DZ3 was not unlocked, so it is refused and DZ2 stays the current drone.
        Assert.False(PersistentDataManager.SetCurrentRudid("DZ3"));
        PersistentDataManager.EquipWeapon("DZ2", WeaponType.Cannon_K4C1, 0);
        var drones = new Dictionary<GameMode, string>();
        foreach (var mode in new[] { GameMode.ChallengMode, GameMode.DailyChallenge, GameMode.DailyMissionMode })
        {
            PersistentDataManager.gameMode = mode;
            drones[mode] = $"{PersistentDataManager.GetCurrentRudidPK()} {PersistentDataManager.GetWeaponInSlot("DZ2", 0)}";
        }

        Assert.Equal(["DZ2 Cannon_K4C1", "DZ2 Cannon_K4C1", "DZ2 None"], drones.Values);   // the daily mission shares only the drone
        // Asking for the drone in this mode must not leave an entry for the mode in the save.
        Assert.DoesNotContain(player.Save.PlayerModeWiseData, data => data.GMode == GameMode.DailyMissionMode);
    }

    [Fact]
    public void The_last_level_is_reported_when_it_is_reached()
    {
        var events = new List<string>();
        MessageManagerScript.IncStatEventList.Add((name, _, _) => events.Add(name));
        var drone = StaticDataFinder.GetRudid("DZ1")!;
        var weapon = StaticDataFinder.GetWeapon("Cannon_K4C1")!;
        // Level 4 is below the last one and reports nothing, the first 5 reports the event, and
        // the second 5 must not report it again.
        foreach (var level in new[] { 4, 5, 5 })
            PersistentDataManager.UpgradeRudidStatsToLevel(drone, level);

        Assert.Equal(["FullyUpgradedRudid"], events);
        Assert.Equal(200, PersistentDataManager.GetRudidStatValue("DZ1", ERudidStatType.Armor));
        Assert.Equal(ESlotType.Missile, PersistentDataManager.GetWeaponSlotType("DZ1", 2));

        // This raises the weapon by one level only, so no event follows until FullyUpgradeWeapon
        // brings it to the last one.
        PersistentDataManager.UpgradeWeaponStatLevel(weapon, weapon.GetWeaponLevelStatsList()!, saveImmediate: true);
        Assert.Equal(1, PersistentDataManager.GetWeaponUpgradeLevel("Cannon_K4C1"));
        Assert.Equal("16", PersistentDataManager.GetWeaponStatValueString(weapon, WeaponStatType.Damage));
        PersistentDataManager.FullyUpgradeWeapon("Cannon_K4C1", _isMaxOut: false);
        Assert.Equal(["FullyUpgradedRudid", "FullyUpgradedWeapon"], events);
    }

    [Fact]
    public void Levels_that_are_bought_after_all_stats_were_given_leave_the_slots_alone()
    {
        PersistentDataManager.FullyUpgradeRudid();
        PersistentDataManager.UpgradeRudidStatsToLevel(StaticDataFinder.GetRudid("DZ1")!, 5);
        // Slot 2 has the same type as in the test above, where the levels were reached without
        // FullyUpgradeRudid. The slot types must not depend on the order in which stats and levels
        // came.
        Assert.Equal(ESlotType.Missile, PersistentDataManager.GetWeaponSlotType("DZ1", 2));
    }

    [Fact]
    public void A_full_upgrade_charges_for_levels_without_a_price_and_does_not_overflow()
    {
        var drone = StaticDataFinder.GetRudid("DZ1")!;
        var all = drone.FullUpgradeCost().getPrimaryCurrencyValue;
        // Level 4 now has no price. Leaving it out of the sum would make the full upgrade cheaper,
        // so the cost must not fall below the earlier one.
        drone.LevelWiseUpgrade.Remove(4);
        Assert.True(drone.FullUpgradeCost().getPrimaryCurrencyValue >= all);
        // One level alone now costs the largest int. Adding the other levels would wrap round to a
        // negative price, so the sum has to stop at int.MaxValue.
        drone.LevelWiseUpgrade[5].price.UpdateCurrencyValue(drone.LevelWiseUpgrade[5].price.GetCurrencyType(0), int.MaxValue);
        Assert.Equal(int.MaxValue, drone.FullUpgradeCost().getPrimaryCurrencyValue);
    }

    [Fact]
    public void Gifts_are_used_up_but_for_the_one_that_brings_cash()
    {
        PersistentDataManager.PurchaseGift("ReserveFlares", 2);
        PersistentDataManager.ToggleEquipBooster("ReserveFlares");
        Assert.True(PersistentDataManager.IsBoosterEquiped(GiftType.ReserveFlares));
        // Select runs the calls one by one while the lists are compared: two gifts are used, and
        // the third call finds none left.
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(_ => PersistentDataManager.UseGift("ReserveFlares", saveImmediate: true)));
        // No CashBooster was purchased in this test, and it can be used all the same.
        Assert.True(PersistentDataManager.UseGift("CashBooster", saveImmediate: true));
        // The gifts ran out above, but IsBoosterEquiped was not called while there were none. The
        // booster is therefore still switched on, and one more gift makes it count as equipped
        // again.
        PersistentDataManager.PurchaseGift("ReserveFlares", 1);
        Assert.True(PersistentDataManager.IsBoosterEquiped(GiftType.ReserveFlares));
        PersistentDataManager.UseGift("ReserveFlares", saveImmediate: true);
        Assert.False(PersistentDataManager.IsBoosterEquiped(GiftType.ReserveFlares));   // this call also switches the used-up booster off
        // Here IsBoosterEquiped was called at a count of 0, so the booster is off and a new gift
        // alone doesn't switch it on.
        PersistentDataManager.PurchaseGift("ReserveFlares", 1);
        Assert.False(PersistentDataManager.IsBoosterEquiped(GiftType.ReserveFlares));
    }
}
