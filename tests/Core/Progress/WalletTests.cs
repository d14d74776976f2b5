/*
 * Checks what flows into and out of a player's possession: payments, rounded prices, rewards and
 * bundles. The tests call PersistentDataManager and read back balances, levels and counts, most of
 * which follow from a new player's 500 of "Standard", 100 trophies and full energy. The test of
 * rewards also compares the stored save with the one in memory after each step.
 */
namespace Kestrova.Tests;

public sealed class WalletTests : IDisposable
{
    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    static int Cash => PersistentDataManager.GetCurrencyOwned("Standard");

    [Fact]
    public void Only_what_the_player_has_can_be_spent()
    {
        var amounts = new List<int>();
        MessageManagerScript.OnHVACurrencyAdjust.Add((_, amount) => amounts.Add(amount));
        bool Pay(int amount) => PersistentDataManager.TryPurchase(CurrencyType.Standard, amount, "shop", "test", 1);
        // Select makes the payments in this order. The first takes the whole 500, the second finds
        // nothing left, and 0 and -5 are refused because a price has to be positive.
        Assert.Equal([true, false, false, false], new[] { 500, 1, 0, -5 }.Select(Pay));
        Assert.Equal(0, Cash);
        // Only the payment that went through is reported. A refused one must not reach the
        // listeners.
        Assert.Equal([-500], amounts);

        PersistentDataManager.AdjustCurrency("Standard", int.MaxValue);
        // The balance is already at the largest int. Ten more would wrap round to a negative
        // number, so it has to stay where it is.
        PersistentDataManager.AdjustCurrency("Standard", 10);
        Assert.Equal(int.MaxValue, Cash);
    }

    /// <summary>
    /// The pairs lie close to the points where the result changes: 1249 goes down to 1200 and 1250
    /// up to 1300. That point isn't always the middle, since 12491 already gives 13000, and 150
    /// becomes 200 though 120 becomes 150. Plain rounding to the nearest step can't replace
    /// RoundOff.
    /// </summary>
    [Theory]
    [InlineData(30, 50)]
    [InlineData(100, 100)]
    [InlineData(120, 150)]
    [InlineData(150, 200)]
    [InlineData(1000, 1000)]
    [InlineData(1249, 1200)]
    [InlineData(1250, 1300)]
    [InlineData(10001, 10000)]
    [InlineData(12490, 12000)]
    [InlineData(12491, 13000)]
    public void Prices_are_round(int price, int round) => Assert.Equal(round, PersistentDataManager.RoundOff(price));

    [Fact]
    public void Rewards_are_there_after_a_restart_and_never_lower_a_level()
    {
        PlayerEnergyController.Init();
        // The order matters for the weapon: level 3 comes before level 1, and the later reward
        // must not bring it down.
        RewardItem[] rewards =
        [
            new CurrencyRewardItem { _type = ContentItemType.CurrencyStandard, _currencyType = CurrencyType.Standard, _quantity = 100 },
            new GiftRewardItem { _type = ContentItemType.Gift, _GiftName = GiftType.AirStrike, _quantity = 2 },
            new() { _type = ContentItemType.XP, _quantity = 90 },
            new() { _type = ContentItemType.Trophy, _quantity = -500 },
            new EnergyRewardItem { _type = ContentItemType.Energy, _Refilltype = eEnergyRefillsTypes.ENERGY_REFILLS_MAX, _quantity = 2 },
            new WeaponRewardItem { _type = ContentItemType.Weapon, _WeaponName = WeaponType.Cannon_K4C2, UpgradeLevel = 3 },
            new WeaponRewardItem { _type = ContentItemType.Weapon, _WeaponName = WeaponType.Cannon_K4C2, UpgradeLevel = 1 },
            new RudidRewadItem { _type = ContentItemType.Zuvez, _RudidName = RudidType.DZ2, UpgradeLevel = 1 },
        ];
        foreach (var reward in rewards)
        {
            PersistentDataManager.AddRewardItemToPlayerInventory(reward, "test");
            // The stored text is compared after each reward and not once at the end, where the
            // save made for a later reward would hide one that was never stored.
            var given = PersistentDataManager.SerializeToXML(player.Save);
            Assert.Equal(given, Prefs.GetText("player_data_"));
        }

        Assert.Equal(600, Cash);
        Assert.Equal(2, PersistentDataManager.GetNumGifts("AirStrike"));
        Assert.Equal(1, PersistentDataManager.GetPlayerLevel());
        Assert.Equal(1ul, PersistentDataManager.TrophiesOwned());   // the last trophy can't be lost
        // Two maximum refills of 10 each are added to the full pool of 10.
        Assert.Equal(30, player.Save.m_PlayerEnergyData[0].m_CurrentEnergylevel);
        Assert.Equal(3, PersistentDataManager.GetWeaponUpgradeLevel("Cannon_K4C2"));
        Assert.Equal(30f, PersistentDataManager.GetWeaponStatValue("Cannon_K4C2", WeaponStatType.Damage));
        Assert.Equal(245, PersistentDataManager.GetRudidStatValue("DZ2", ERudidStatType.Armor));
    }

    [Fact]
    public void A_bundle_is_given_once_and_an_upgrade_offer_brings_its_weapon_along()
    {
        var starter = StaticDataFinder.GetContentBundle("starter_hail")!;
        // The second round must change nothing, or the count of AirStrike below would be higher
        // than one bundle brings.
        for (var i = 0; i < 2; i++)
            PersistentDataManager.GiveContentBundle(starter, _isRestore: false);

        Assert.True(PersistentDataManager.IsWeaponUnlocked("Rocket_K4R2"));
        Assert.Equal(2, PersistentDataManager.GetNumGifts("AirStrike"));

        var bundle = StaticDataFinder.GetContentBundle("starter_halberd")!;
        // The player doesn't own the weapon yet. As an upgrade offer the bundle has to unlock it
        // as well as raise it to its last level, and it then counts among the premium missiles.
        bundle.isUpgradeOffer = true;
        PersistentDataManager.GiveContentBundle(bundle, _isRestore: false);
        Assert.True(PersistentDataManager.IsWeaponMaxed("Missile_K4M2"));
        Assert.Equal(1, PersistentDataManager.GetPremiumWeaponCategoryCount(WeaponStaticData.WeaponType.Missile));
    }
}
