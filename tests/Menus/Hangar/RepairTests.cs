/*
 * Checks how a damaged drone heals with time, what its repair costs and when it may fly. The
 * constructor fixes the rates before it starts the repair controller, so the expected numbers can
 * be worked out by hand. SetDroneHealth records the damage of DZ1, Repair reads the resulting
 * entry of the save, and running the game lets it heal. The popup tests use the same entry to pay,
 * to fly anyway or to be sent to the store.
 */
namespace Kestrova.Tests;

public sealed class RepairTests : IDisposable
{
    const int MaxHealth = 120;

    readonly NewPlayer player = new();

    /// <summary>Sets the rates: a point of health takes 5 s, a piece of gold saves 10 s. Repairs cost 20 percent less by default.</summary>
    public RepairTests()
    {
        HVGameVariable.Instance.RudidRepair_TimeMultiplier = 5;
        HVGameVariable.Instance.RudidRepair_GoldMultiplier = 10;
        HVGameVariable.Instance.RudidRepair_HealthPercentThresholdToShowPopup = 90;
        HVGameVariable.Instance.LevelWiseGoldToCashMapping = [100];
        RudidRepairController.Init();
    }

    public void Dispose() => player.Dispose();

    static void SetDroneHealth(int health) => RudidRepairController.Instance.AddOrUpdateRudidHealthData("DZ1", health);

    /// <summary>
    /// Fails unless exactly one repair is under way, so it cannot be read once the drone is whole
    /// and its entry is gone.
    /// </summary>
    RudidReapirData Repair => player.Save.RepairRudidList.Single();

    [Fact]
    public void A_damaged_drone_heals_while_its_price_falls()
    {
        SetDroneHealth(80);
        // 40 points are missing, which take 200 s or 20 pieces of gold; less 20 percent, that is
        // 16.
        Assert.Equal(16, Repair.GoldCost);
        Assert.Equal(16 * 100, Repair.CashCost);
        player.Game.Run(12);
        // 12 s are enough for two whole points; the rest of 2 s does not show yet.
        Assert.Equal(80 + 2, Repair.currentHealth);
        // 82 of 120 is 68.3 percent, shown without the fraction.
        Assert.Equal("68%", RudidRepairController.GetHealthPercenTageString("DZ1"));

        Repair.repairEndTime -= 88;   // as if the game had been closed for 88 s
        player.Game.Run(1);
        // 101 s have passed by now, which gives 20 points. The 20 still missing cost 10 pieces of
        // gold, or 8 after the reduction.
        Assert.Equal(100, Repair.currentHealth);
        Assert.Equal(8, Repair.GoldCost);
        player.Game.Run(100);
        Assert.Empty(player.Save.RepairRudidList);
        Assert.Equal("100%", RudidRepairController.GetHealthPercenTageString("DZ1"));
    }

    /// <summary>
    /// The threshold is 90 percent of 120, which is 108, and that value itself still counts as too
    /// much damage.
    /// </summary>
    [Theory]
    [InlineData(108, true)]
    [InlineData(109, false)]
    [InlineData(MaxHealth, false)]
    public void Only_a_drone_with_too_much_damage_stays_on_the_ground(int health, bool stays)
    {
        // Damages the drone first, so that the second call has to update an entry, even with full
        // health.
        SetDroneHealth(60);
        SetDroneHealth(health);
        Assert.Equal(stays, RudidRepairController.CanShowReapirPopup("DZ1"));
        Assert.Equal(stays, D_Panel_RudidRepairPopup.OpenWhenNeeded());
    }

    [Fact]
    public void Better_armour_helps_a_damaged_drone_and_a_clock_set_back_does_not_hurt_it()
    {
        SetDroneHealth(80);
        PersistentDataManager.UpgradeRudidStatsToLevel(StaticDataFinder.GetRudid("DZ1")!, 2);
        // The upgrade raises the maximum from 120 to 150, and the drone gains the same 30 points:
        // 80 becomes 110.
        Assert.Equal(110, Repair.currentHealth);
        Assert.Equal(150, Repair.maxHealth);
        Repair.repairEndTime += 1e9;
        player.Game.Run(1);
        // The 40 missing points take 200 s at most, so an end time far in the future has to be cut
        // down to that.
        Assert.InRange(Repair.TimeRemaining, 190, 200);
    }

    [Fact]
    public void A_damaged_drone_may_fly_in_a_live_event_without_a_repair()
    {
        var gold = Wallet.Gold;
        var flights = 0;
        SetDroneHealth(1);
        // Set before the popup opens; it counts the flights, which must be one and cost no gold.
        D_Panel_RudidRepairPopup.ContinueFromReapirPopup = () => flights++;
        D_Panel_RudidRepairPopup.Init(StaticDataFinder.GetRudid("DZ1")!, _isComingFromEvents: true, _iscomingFromDailyMission: false);
        RUDID_PanelManager.ActivatePopUp(D_Panel_RudidRepairPopup.Name);
        player.Game.Step();
        player.Game.Click("Label_FlyAnyway");
        Assert.Equal(1, flights);
        Assert.Equal(gold, Wallet.Gold);
        Assert.False(Q_StateManager.self!.IsPopupActive);
    }

    /// <summary>
    /// The repair costs 16: from 20 pieces of gold 4 are left, while 15 are too few and stay
    /// untouched.
    /// </summary>
    [Theory]
    [InlineData(20, 4, true)]
    [InlineData(15, 15, false)]
    public void A_repair_is_paid_or_the_popup_tells_what_is_short(int gold, int left, bool isRepaired)
    {
        Wallet.Gold = gold;
        SetDroneHealth(80);
        Assert.True(D_Panel_RudidRepairPopup.OpenWhenNeeded());
        player.Game.Step();
        player.Game.Click("Label_Repair");
        player.Game.Run(1);
        Assert.Equal(!isRepaired, Scene.Find(o => o.Name == "GoToStorePopUP_UGUI") != null);
        player.Game.Run(4);
        Assert.Null(Scene.Find(o => o.Name == "RudidRepairPopup_UGUI"));
        Assert.Equal(left, Wallet.Gold);
        Assert.Equal(!isRepaired, RudidRepairController.isRudidDamage("DZ1"));
        Assert.Empty(player.Game.Errors);
    }
}
