/*
 * Drives the hangar of the front-end scene with keys and clicks, as a player would, and checks
 * which view, weapon, drone or popup results. xUnit builds a new instance for each test case, so
 * the constructor prepares a fresh player and Dispose ends that player afterwards. A test first
 * shapes the save or the catalogue through static managers such as PersistentDataManager, then
 * loads a scene, often by Open, and then acts. The tests advance the game themselves with Run and
 * Step, so a check sees the state that the last of these calls left.
 */
namespace Kestrova.Tests;

public sealed class HangarScreenTests : IDisposable
{
    readonly NewPlayer player = new();

    public HangarScreenTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Reads the live screen and presumes that there is one, so a test has to call Open first.
    /// </summary>
    static HangerState Shown => CanvasMenuHanger.Instance!.m_CurrentState;

    /// <summary>
    /// The name of the screen has to be stored before the load, because the loaded scene takes its
    /// first screen from it. The second that follows lets the screen appear.
    /// </summary>
    void Open()
    {
        Prefs.Set(Q_StateManager.NextScreenKey, "CanvasMenuHanger");
        Scene.Load("frontend_F");
        player.Game.Run(1);
    }

    [Fact]
    public void Advice_opens_the_slot_of_the_advised_weapon_and_the_way_back_leads_through_the_loadout()
    {
        Open();
        HangarNavigation.Show(StaticDataFinder.GetWeapon("Rocket_K4R2")!);
        player.Game.Run(1);   // the hangar is open already, so this changes nothing yet
        // Only this second load takes up the advice: the view changes to the weapon list, with the
        // advised weapon chosen.
        Open();
        Assert.Equal(HangerState.WeaponSelect, Shown);
        Assert.True(player.Game.FindControl("Rocket_K4R2") is Button { IsChosen: true });
        // Each Escape goes back one view, from the weapons to the loadout and from there to the
        // home screen.
        player.Game.Press(Key.Escape);
        Assert.Equal(HangerState.PlayerLoadOut, Shown);
        player.Game.Press(Key.Escape);
        player.Game.Step();
        Assert.Equal(RUDID_PanelManager.HomeScreenName, Q_StateManager.activeScreen!.Name);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(RUDID_PanelManager.HomeScreenName, "")]
    [InlineData("CanvasMenuHanger", "L")]
    [InlineData("CanvasMenuHanger", "D")]
    [InlineData("CanvasMenuHanger", "W")]
    [InlineData("CanvasMenuHanger", "O")]
    public void An_achievement_covers_nothing_that_can_be_pressed(string screen, string tab)
    {
        // Queued before the scene loads, so that the plate comes up by itself during the run
        // below.
        PersistentDataManager.achievementsToDisplay.Add(StaticAchievementManager.BuildAnalyst(StaticDataFinder.GetAchievementFromPK("Masterpiece")!, loadProgress: false));
        Prefs.Set(Q_StateManager.NextScreenKey, screen);
        Scene.Load("frontend_F");
        player.Game.Run(1);
        // An empty tab does not parse as a key, so the row of the home screen presses nothing.
        if (Enum.TryParse<Key>(tab, out var key))
            player.Game.Press(key);

        var plate = Scene.GetAll<AchievementIndicator>().Single().Owner.FindDeep("Achievement")!;
        Assert.True(player.Game.RunUntil(() => plate.ActiveInScene, 2));
        player.Game.Run(1);
        // The words change their length with the language, and buttons may grow with them, so the
        // overlap is measured again after each switch.
        for (var language = 0; language < 12; language++)
        {
            LocalizationPlatform.NextLanguage();
            player.Game.Step();
            // Edges that only touch do not count as an overlap. Hidden buttons are left out, since
            // nobody can press them.
            var covered = Scene.GetAll<Button>().Where(button => button.Owner.ActiveInScene && GetWindowArea(button.Owner).IntersectsWith(GetWindowArea(plate)));
            // Comparing names with an empty list, instead of counting, makes a failure print the
            // buttons that are covered.
            Assert.Equal([], covered.Select(button => button.Owner.Name));
        }
    }

    /// <summary>
    /// Converts two opposite corners, the local origin and the full size, to window coordinates.
    /// Areas of objects with different parents can then be compared.
    /// </summary>
    static SkiaSharp.SKRect GetWindowArea(SceneObject o)
    {
        var rectangle = o.Get<Rectangle>()!;
        var from = rectangle.ToWindow(default);
        var to = rectangle.ToWindow(rectangle.Size);
        return new(from.X, from.Y, to.X, to.Y);
    }

    /// <summary>
    /// Takes steps separated by commas, each a key or the name of a control: "D, DZ3, D" presses D,
    /// clicks DZ3 and presses D again.
    /// </summary>
    void Do(string steps) => player.Game.PressOrClick(steps);

    /// <summary>
    /// Joins the texts below the first active object of that name with spaces, so that a label, its
    /// value and its gain read as one line, such as "Radar 150 m +15". An object of that name has
    /// to be active.
    /// </summary>
    static string GetTextBelow(string part) =>
        string.Join(" ", Scene.Find(o => o.Name == part && o.ActiveInScene)!.GetAllBelow<Text>().Select(text => text.ShownText));

    [Fact]
    public void An_advised_weapon_is_shown_without_a_slot_for_it_and_never_gets_into_another()
    {
        var missile = StaticDataFinder.GetWeapon("Missile_K4M2")!;
        PersistentDataManager.UnlockWeapon(missile.pk);
        Scene.Load("frontend_F");
        player.Game.Run(1);
        // The hangar is not open yet, unlike in the test of the advised slot, so the advice takes
        // effect without another load.
        HangarNavigation.Show(missile);
        player.Game.Run(1);
        Assert.True(player.Game.FindControl(missile.pk) is Button { IsChosen: true });

        // Sets the recommendation by hand, so that both presses of E below have a missile to
        // offer: the first without a fitting slot, the second with Slot1 chosen.
        PersistentDataManager.m_RecommendedSlot = missile.type;
        PersistentDataManager.m_RecommendedWeapon = missile;
        Do("E, Slot1, E");
        // Slot numbers start at 0 in the save and at 1 in the names of controls, so this is Slot1.
        // It must still hold the cannon it began with.
        Assert.Equal(WeaponType.Cannon_K4C1, PersistentDataManager.GetWeaponInSlot("DZ1", 0));
    }

    /// <summary>
    /// The row with Digit2 shows that the chosen slot survives a visit to the loadout. A new player
    /// has nothing in the second slot, yet its list opens on Rocket_K4R1.
    /// </summary>
    [Theory]
    [InlineData("D, DZ3, D", HangerState.RudidSelect, "DZ3")]   // the tab's second press keeps the chosen drone
    [InlineData("W", HangerState.WeaponSelect, "Cannon_K4C1")]
    [InlineData("Digit2, L, W", HangerState.WeaponSelect, "Rocket_K4R1")]
    [InlineData("O, D", HangerState.RudidSelect, "DZ1")]
    [InlineData("O, W", HangerState.WeaponSelect, "Cannon_K4C1")]
    public void Each_tab_opens_its_list_and_shows_the_chosen_gear(string steps, HangerState view, string gear)
    {
        PersistentDataManager.SetSelectedSlot(4);   // left over from a drone with more slots
        Open();
        Do(steps);
        Assert.Equal(view, Shown);
        Assert.True(player.Game.FindControl(gear) is Button { IsChosen: true });
        // The headline has to begin with the very text of the chosen button, which ties the
        // details to the list without naming a translated word.
        Assert.StartsWith(player.Game.FindControl(gear).Owner.GetBelow<Text>()!.ShownText, GetTextBelow("Headline"));
        Do("Escape, Escape");
        Assert.Equal(RUDID_PanelManager.HomeScreenName, Q_StateManager.activeScreen!.Name);
    }

    /// <summary><paramref name="displayMode"/> says which gains are numbers, and not percentages. 0: only that of flares. 1: all. 3: those of a weapon's next level.</summary>
    [Theory]
    [InlineData(1, "D", "Label_Radar", "Radar 150 m +15")]
    [InlineData(0, "D", "Label_Armor", "Armour 120 +14%")]   // the bar grows by this part of its length
    [InlineData(0, "D, U", "Label_CounterMeasures", "Flares 2 +1")]
    [InlineData(1, "W", "Label_CoolDown", "Cooling 3.5 s −0.2")]
    [InlineData(1, "Slot2", "Label_FireRate", "Rate of fire 3.3/s")]
    [InlineData(1, "W, F", "Popup", "Damage 14 +11")]
    [InlineData(3, "W", "Label_Damage", "Damage 14 +2")]
    [InlineData(1, "Slot4, Yes, Bomb_K4B2", "Stats", "Bomblets 10 ")]
    public void Stats_tell_what_they_are_and_what_an_upgrade_adds(int displayMode, string steps, string part, string words)
    {
        // Set before Open, so the whole walk through the hangar runs in this mode.
        HVGameVariable.Instance.DisplayStatNumbers = displayMode;
        Open();
        Do(steps);
        // Looks for a part of the text only, since a panel such as Stats shows more lines than the
        // one in question.
        Assert.Contains(words, GetTextBelow(part));
    }

    [Theory]
    [InlineData("Slot5, Cannon_K4C1, E", "InvalidWeaponPopUP_UGUI")]
    [InlineData("Slot5, Cannon_K4C2, E", "WeaponRudidTierMismatchPopUP_UGUI")]
    public void A_weapon_that_does_not_fit_stays_off_and_the_player_hears_why(string steps, string popup)
    {
        var drone = StaticDataFinder.GetRudid("DZ3")!;
        drone.SetRudidToLevel(2);
        PersistentDataManager.SetCurrentRudid(drone.pk);
        PersistentDataManager.SetDefaultLoadout(drone);
        PersistentDataManager.UnlockWeapon("Cannon_K4C2");
        // The drone's lowest tier, 3, now lies above the highest tier of Cannon_K4C2, 2, which
        // leads to the popup about tiers. Cannon_K4C1 keeps its own data and has to be refused
        // with the other popup.
        drone.minTier = 3;
        StaticDataFinder.GetWeapon("Cannon_K4C2")!.maxTier = 2;
        Open();
        Do(steps);
        Assert.Equal(popup, Q_StateManager.self!.CurrentActivePopup?.Name);
        // Index 4 is Slot5. It has to stay empty, whichever popup came up.
        Assert.Equal(WeaponType.None, PersistentDataManager.GetWeaponInSlot(drone.pk, 4));
    }

    [Fact]
    public void A_locked_slot_shows_its_weapons_beginning_with_the_players_own_but_takes_none()
    {
        PersistentDataManager.UnlockWeapon("Missile_K4M2");
        Open();
        player.Game.Click("Slot3");
        // A click on a locked slot asks a question first, and Yes leads on to the weapons.
        player.Game.Click("Yes");
        player.Game.Run(0.5f);
        Assert.True(player.Game.FindControl("Missile_K4M2") is Button { IsChosen: true });
        Assert.False(player.Game.HasControl("Label_Equip"));
        // The button is gone, but its key might still work, so it is tried as well. The slots must
        // stay as they were: a cannon in the first, nothing in the second and third.
        player.Game.Press(Key.E);
        Assert.Equal([WeaponType.Cannon_K4C1, WeaponType.None, WeaponType.None],
            Enumerable.Range(0, 3).Select(slot => PersistentDataManager.GetWeaponInSlot("DZ1", slot)));
    }

    [Fact]
    public void A_new_drone_comes_armed_and_is_flown_at_once()
    {
        // The gold has to be there before the Premium step pays with it. The rocket is unlocked
        // before the purchase too, so that the new drone can carry it in its second slot.
        Wallet.Gold += 1000;
        PersistentDataManager.UnlockWeapon("Rocket_K4R1");
        Open();
        Do("Label_Drones, DZ2, Label_Unlock, Premium");
        Assert.Equal("DZ2", PersistentDataManager.GetCurrentRudidPK());
        Assert.Equal(HangerState.PlayerLoadOut, Shown);
        Assert.Equal([WeaponType.Cannon_K4C1, WeaponType.Rocket_K4R1],
            Enumerable.Range(0, 2).Select(slot => PersistentDataManager.GetWeaponInSlot("DZ2", slot)));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData("drone-select", Key.S, "RudidLeftPanel")]
    [InlineData("weapon-select", Key.A, "WeaponLeftpanel")]
    public void A_plain_view_shows_one_model_at_a_time(string page, Key again, string details)
    {
        Scene.Load($"Gallery/{page}");
        player.Game.Run(1);
        var detailsPanel = Scene.GetAll<BuyEquipedUpgrade>().Single();
        // The panel is looked up by its base type, of which the scene must hold exactly one; the
        // name of its actual type then tells which of the two pages was built.
        Assert.Equal(details, detailsPanel.GetType().Name);
        player.Game.Press(again);
        player.Game.Run(0.1f);
        player.Game.Press(again);   // pressed while the model is still changing
        player.Game.Run(1);
        // After both presses the view has to settle on one panel that is active and still offers
        // its model for sale.
        Assert.True(detailsPanel.Active);
        Assert.True(player.Game.HasControl("Label_Unlock"));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The release hides the button only in the row with an account. Without one nobody can be
    /// told, so the offer stays.
    /// </summary>
    [Theory]
    [InlineData(true, "", false, false)]   // hidden, since no mission was won
    [InlineData(false, "", true, true)]
    [InlineData(false, "somebody", true, false)]
    public void Friends_are_told_once_and_only_of_victories(bool needsVictory, string account, bool isOffered, bool isOfferedAgain)
    {
        PersistentDataManager.facebookId = account;
        var button = new SceneObject("Share");
        // The callback sets the condition while the component is added, and the next line already
        // checks its decision without a step of the game.
        button.Add<LoggedIntoFacebook>(buttonHider => buttonHider.RequireMissionSuccess = needsVictory);
        Assert.Equal(isOffered, button.Active);
        button.Send("OnRelease", true);
        Assert.Equal(isOfferedAgain, button.Active);
    }

    [Fact]
    public void All_words_have_room_in_all_languages()
    {
        var drone = StaticDataFinder.GetRudid("DZ2")!;
        var weapon = StaticDataFinder.GetWeapon("Rocket_K4R1")!;
        PersistentDataManager.UnlockWeapon("Missile_K4M1");
        // The order matters, since each entry starts from what the one before it left: the empty
        // one checks the loadout as it opens, then come the lists, then the popups. The last one
        // leaves the hangar, and Open brings it back for the next language. The callbacks are
        // empty, so nothing is bought.
        Action[] views =
        [
            () => { }, () => player.Game.Click("Slot2"), () => player.Game.Click("Slot1"),
            () => player.Game.Press(Key.D), () => player.Game.Click("DZ3"),
            () => D_Panel_PurchaseSlotPopUp.Open(drone, (_, _) => { }),
            () => D_Panel_RestrictedPurchase.Open(weapon, (_, _) => { }),
            () => RudidFullUpgradePopup.Open(drone), () => WeaponFullUpgradePopup.Open(weapon),
            () => RudidInfoPanel.Open(drone, closesWithBackKey: true),
            () => WeaponPurchaseAttention.Open(weapon, () => { }), () => PurchaseCongrat.Open(weapon, () => { }),
            () => D_Panel_RecommendPurchasePopup.Open(weapon, "Label_AdviseWeapon", _ => { }),
            () => D_Panel_RecommendEquippePopup.Open(drone, () => { }), RecommendedPopUpScript.OpenOnce,
            D_Panel_WeaponAblityPopUp.OpenOtherTiers, D_Panel_WeaponAblityPopUp.OpenAlreadyCarried,
            () => D_Panel_UpgradePopUp.CreateGoToStore(CurrencyType.Standard, 20_000),
            () => RUDID_PanelManager.GoToState(CanvasEnhancementScreen.Name),
        ];
        var cut = new List<string>();
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            // Deleted in each round, so that the popup of OpenOnce can come up in the next
            // language too.
            Prefs.Delete("RecommendationExplained");
            Open();
            foreach (var show in views)
            {
                show();
                player.Game.Run(0.4f);
                // Words are collected instead of checked here, so one failing run names them for
                // all languages and views.
                cut.AddRange(Unreadable.Words);
                // A view may leave more than one popup open, hence a loop: a remaining one would
                // cover the next view.
                while (Q_StateManager.self!.IsPopupActive)
                    RUDID_PanelManager.DeactivatePopUp();
            }
        }

        Assert.Empty(cut.Distinct());
        Assert.Empty(player.Game.Errors);
    }
}
