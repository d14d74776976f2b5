/*
 * Checks what purchases do to the player's money, gear and gifts. Each test case starts with a new
 * player who has 2,000 cash and 100 gold. Tests that need a screen name it in a stored preference,
 * load the front end and then play it with key presses and clicks. The wallet, the preferences and
 * the catalogue are static, so tests change them directly, and changes to the catalogue come
 * before the screen opens. Some tests restart the game before they look, so that they see what was
 * saved.
 */
namespace Kestrova.Tests;

/// <summary>The hangar takes money once, and only for what the player gets.</summary>
public sealed class SaleTests : IDisposable
{
    readonly NewPlayer player = new();

    /// <summary>
    /// xUnit makes a new instance for each fact and each row of a theory, and the field's
    /// initialiser runs before this body. So the player exists before the wallet is filled, and no
    /// row pays with what another has left.
    /// </summary>
    public SaleTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        SetMoney(2000, 100);
    }

    public void Dispose() => player.Dispose();

    static void SetMoney(int cash, int gold)
    {
        Wallet.Cash = cash;
        Wallet.Gold = gold;
    }

    static (int, int) Purse => (Wallet.Cash, Wallet.Gold);

    /// <summary>
    /// The preference must be set before the scene loads, because it names the screen on which the
    /// front end opens. The short run lets that screen appear before a test presses anything.
    /// </summary>
    void OpenHangar()
    {
        Prefs.Set(Q_StateManager.NextScreenKey, "CanvasMenuHanger");
        Scene.Load("frontend_F");
        player.Game.Run(1);
    }

    /// <summary>
    /// Presses keys and clicks controls, by their names. B buys, U buys a level and F all levels; D, W and O open drones, weapons and boosters.
    /// </summary>
    void Do(string steps) => player.Game.PressOrClick(steps);

    /// <summary>
    /// A price is what is missing from 2,000 cash and 100 gold. The rocket costs 1,500 cash or 25
    /// gold, two levels of the cannon 900 cash and one level of the drone 400. All levels of the
    /// cannon come to 5,600 / 200 = 28 gold, less 10 % 25.2, of which 25 are charged.
    /// </summary>
    [Theory]
    [InlineData("Slot2, B, Standard", 500, 100, "Rocket_K4R1")]
    [InlineData("Slot2, B, Premium", 2000, 75, "Rocket_K4R1")]
    [InlineData("Slot2, B, Escape", 2000, 100, "")]
    [InlineData("Slot2, Rocket_K4R2, B, Standard", 2000, 100, "")]  // costs more cash than the player has
    [InlineData("Slot1, U, U", 1100, 100, "")]
    [InlineData("Slot1, F, Enter", 2000, 75, "")]  // all levels: 5,600 cash at 200 for a piece of gold, less 10 %
    [InlineData("Slot1, F, Enter, U, F, U", 2000, 75, "")]  // all levels are bought already, so the last three presses cost nothing
    [InlineData("D, U", 1600, 100, "")]
    public void Purchases_in_the_hangar_are_paid_once(string steps, int cash, int gold, string weapon)
    {
        StaticDataFinder.GetWeapon("Cannon_K4C1")!.UpdatePmtConfig();   // takes over the shop's price and discount
        OpenHangar();
        Do(steps);
        player.Restart();
        Assert.Equal((cash, gold), Purse);
        // The cannon is left out of the comparison. SingleOrDefault throws if more than one other
        // weapon is unlocked, so an unexpected second weapon fails the test too.
        Assert.Equal(weapon, player.Save.unlockedWeapons.Select(owned => owned.pk).Except(["Cannon_K4C1"]).SingleOrDefault(""));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void Gear_bought_before_its_rank_costs_more_gold()
    {
        // The higher unlock rank must be set before the price is read and before the hangar opens,
        // so that both use it. The same rocket costs 25 gold in the table above, hence the check
        // for more than 25.
        var weapon = StaticDataFinder.GetWeapon("Rocket_K4R1")!;
        weapon.L_Unlock = 8;
        var price = weapon.GetLockPrice().GetCurrencyValue(CurrencyType.Premium);
        OpenHangar();
        Do("Slot2, B, Premium, Enter");
        Assert.True(price > 25);
        Assert.Equal((2000, 100 - price), Purse);
        Assert.Equal(weapon.weaponPKAsEnum, PersistentDataManager.GetWeaponInSlot("DZ1", 1));
    }

    [Fact]
    public void A_level_that_brings_nothing_is_not_charged()
    {
        // Without the entry for level 1 the next level changes nothing, for the weapon as for the
        // drone. U is then pressed once for each, and neither press may cost anything.
        StaticDataFinder.GetWeapon("Cannon_K4C1")!.LevelWiseStatsUpgrade.Remove(1);
        StaticDataFinder.GetRudid("DZ1")!.LevelWiseStatsUpgrade.Remove(1);
        OpenHangar();
        Do("W, U, D, U");
        Assert.Equal((2000, 100), Purse);
    }

    /// <summary>
    /// The price of 130 gold against the 100 in the purse gives the 30 in the message. Escape runs
    /// just the second callback, while Enter runs the second and then the first, which the list
    /// records as "no yes". A callback that ran twice would show up as a repeated word.
    /// </summary>
    [Theory]
    [InlineData(false, "Escape", "no", CanvasMenuHanger.Name)]
    [InlineData(false, "Enter", "no yes", CanvasMenuHanger.Name)]
    [InlineData(true, "Escape", "no", CanvasMenuHanger.Name)]
    [InlineData(true, "Enter", "no yes", D_Panel_Store.Name)]
    public void A_player_who_is_short_is_told_by_how_much_and_answers_once(bool leadsToStore, string key, string expectedAnswers, string screen)
    {
        var answers = new List<string>();
        OpenHangar();
        Action<CurrencyType, int, Action?, Action?> open =
            leadsToStore ? D_Panel_UpgradePopUp.CreateGoToStore : D_Panel_UpgradePopUp.ChangeGameMode;   // the same popup, once without the store
        open(CurrencyType.Premium, 130, () => answers.Add("yes"), () => answers.Add("no"));
        player.Game.Run(0.4f);
        Assert.Contains(Scene.GetAll<Text>(), text => text.ShownText == "You need 30 more");
        Do(key);
        Assert.Equal(expectedAnswers, string.Join(" ", answers));
        Assert.Equal(screen, Q_StateManager.activeScreen!.Name);
        Assert.False(Q_StateManager.self!.IsPopupActive);
    }

    [Fact]
    public void A_bought_booster_is_kept_and_flies_along()
    {
        PersistentDataManager.currentBooster = "AirStrike";
        Prefs.Set(Q_StateManager.NextScreenKey, "CanvasEnhancementScreen");
        Scene.Load("frontend_F");
        player.Game.Run(1);
        Do("Buy, Buy");
        player.Restart();
        // Two boosters for 1,800 cash leave 200. Money, number and equipment are read after the
        // restart, so all three must have been saved.
        Assert.Equal((200, 100), Purse);
        Assert.Equal(2, PersistentDataManager.GetNumGifts("AirStrike"));
        Assert.True(PersistentDataManager.IsBoosterEquiped(GiftType.AirStrike));
    }

    [Fact]
    public void The_booster_that_has_the_keyboard_is_the_one_that_is_bought()
    {
        OpenHangar();
        Do("O");
        // Focus is checked before each Tab, so the loop stops on the booster. After 30 presses it
        // gives up, and the count below fails unless B buys this booster anyway.
        for (var i = 0; i < 30 && !player.Game.FindControl("FasterReload").IsFocused; i++)
            player.Game.Press(Key.Tab);

        Do("B");
        Assert.Equal(1, PersistentDataManager.GetNumGifts("FasterReload"));
    }

    [Theory]
    [InlineData("Challenge_T1_C1", false)]
    [InlineData("Challenge_T1_C7", true)]   // its soldiers fire rockets at the drone
    public void Protection_is_sold_once_somebody_shoots_at_the_drone(string won, bool isSold)
    {
        PersistentDataManager.SetMissionEventCompleted(won, isInGame: false);
        OpenHangar();
        Do("O");
        Assert.Equal(isSold, player.Game.HasControl("ReactiveArmor"));
    }

    [Theory]
    [InlineData(250, 12)]
    [InlineData(0, 15)]       // without a configured rate the default is used
    public void All_levels_at_once_cost_gold_for_gold_and_cash(int rate, int gold)
    {
        // The two levels cost 3,700 cash. At 250 cash for a piece of gold that is 14.8, less 20 %
        // 11.84, and 12 are expected. The 15 of the second row fit a rate of 200: 18.5, less 20 %
        // 14.8.
        var weapon = StaticDataFinder.GetWeapon("Cannon_K4C1")!;
        weapon.SetWeponToLevel(3);   // the last two levels, for 1,500 and 2,200 cash, are left
        HVGameVariable.Instance.LevelWiseGoldToCashMapping = [rate];
        weapon.fullUpgradeDiscount = 20;
        Assert.Equal(CurrencyType.Premium, FullUpgradePrice.GetPrice(weapon).CType);
        Assert.Equal(gold, FullUpgradePrice.GetPrice(weapon).getValue);
    }
}
