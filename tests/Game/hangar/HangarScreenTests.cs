/*
 * Drives the hangar screen through clicks and key presses, and checks both what is shown and what
 * the player's data holds afterwards. The constructor prepares templates and energy for a new
 * player, and Open brings up the hangar for the tests that need the whole screen. Others load a
 * gallery page or a single component instead. Since xUnit makes a new instance for each test, no
 * test shares its player object with another.
 */
namespace Kestrova.Tests;

public sealed class HangarScreenTests : IDisposable
{
    readonly NewPlayer player = new();

    public HangarScreenTests()
    {
        Template.Take(typeof(Loader).Assembly);
        PlayerEnergyController.Init();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Can be read only once a hangar has been loaded, because Instance is taken as not null.
    /// </summary>
    static HangerState Shown => CanvasMenuHanger.Instance!.m_CurrentState;

    /// <summary>
    /// The preference names the screen to go to, so it has to be set before the scene loads. The
    /// second of play lets the screen come up before anything is clicked.
    /// </summary>
    void Open()
    {
        Prefs.Set("GoToScreen", "CanvasMenuHanger");
        Scene.Load("frontend_F");
        player.Game.Run(1);
    }

    [Fact]
    public void Advice_opens_the_slot_of_the_advised_weapon_and_the_way_back_leads_through_the_loadout()
    {
        Open();
        GearPlace.Show(StaticDataFinder.GetWeapon("Rocket_K4R2")!);
        player.Game.Run(1);   // the hangar is open already
        // Loads the hangar a second time, so the advised slot has to be reached from a fresh load
        // as well as from the open screen.
        Open();
        Assert.Equal(HangerState.WeaponSelect, Shown);
        Assert.True(player.Game.FindControl("Rocket_K4R2") is Button { IsChosen: true });
        Assert.DoesNotContain(Scene.GetAll<Text>(), text => text.Owner is { Name: "Heading", ActiveInScene: true });
        player.Game.Press(Key.Escape);
        Assert.Equal(HangerState.PlayerLoadOut, Shown);
        player.Game.Press(Key.Escape);
        player.Game.Step();
        Assert.Equal("HomeScreen_UGUI", Q_StateManager.activeScreen!.Name);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void A_locked_slot_shows_its_weapons_but_takes_none()
    {
        // The missile is owned, so it is the locked slot and not a missing weapon that keeps it
        // from being equipped.
        PersistentDataManager.UnlockWeapon("Missile_K4M1", true, false);
        Open();
        player.Game.Click("Slot3");
        player.Game.Click("Yes");
        player.Game.Run(0.5f);
        Assert.True(player.Game.HasControl("Missile_K4M1"));
        Assert.False(player.Game.HasControl("Label_Equip"));
        player.Game.Press(Key.E);
        Assert.Equal([WeaponType.Cannon_K4C1, WeaponType.None, WeaponType.None],
            Enumerable.Range(0, 3).Select(slot => PersistentDataManager.GetWeaponInSlot("DZ1", slot)));
    }

    [Fact]
    public void A_new_drone_comes_armed_and_is_flown_at_once()
    {
        PersistentDataManager.AdjustCurrency("Premium", 1000);
        PersistentDataManager.UnlockWeapon("Rocket_K4R1", true, false);
        Open();
        // Each click brings up the control that the next one needs, and the half second gives it
        // time to appear. The last click pays with the 1000 Premium granted above.
        foreach (var control in new[] { "Label_Drones", "DZ2", "Label_Unlock", "Premium" })
        {
            player.Game.Click(control);
            player.Game.Run(0.5f);
        }
        Assert.Equal(("DZ2", HangerState.PlayerLoadOut), (PersistentDataManager.GetCurrentRudidPK(), Shown));
        // Nothing here equips a weapon: the cannon in slot 0 and the unlocked rocket in slot 1
        // have to come with the purchase.
        Assert.Equal([WeaponType.Cannon_K4C1, WeaponType.Rocket_K4R1],
            Enumerable.Range(0, 2).Select(slot => PersistentDataManager.GetWeaponInSlot("DZ2", slot)));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The key is pressed twice, only 0.1 seconds apart, so the second change starts in the middle
    /// of the first. A second later the panel must still be active and offer the unlock, with no
    /// error logged.
    /// </summary>
    [Theory]
    [InlineData("drone-select", Key.S, "RudidLeftPanel")]
    [InlineData("weapon-select", Key.A, "WeaponLeftpanel")]
    public void A_plain_view_shows_one_model_at_a_time(string page, Key again, string details)
    {
        Scene.Load($"Gallery/{page}");
        player.Game.Run(1);
        var panel = Scene.GetAll<BuyEquipedUpgrade>().Single();
        Assert.Equal(details, panel.GetType().Name);
        player.Game.Press(again);
        player.Game.Run(0.1f);
        player.Game.Press(again);   // while the last one still comes
        player.Game.Run(1);
        Assert.True(panel.Active);
        Assert.True(player.Game.HasControl("Label_Unlock"));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// With a victory required and none won, the button is hidden from the start. Without that rule
    /// it is offered, and the release decides the rest: with an empty account it stays, so the
    /// player can try again, and with an account it goes away.
    /// </summary>
    [Theory]
    [InlineData(true, "", false, false)]   // no mission is won
    [InlineData(false, "", true, true)]
    [InlineData(false, "somebody", true, false)]
    public void Friends_are_told_once_and_only_of_victories(bool needsVictory, string account, bool isOffered, bool isOfferedAgain)
    {
        PersistentDataManager.facebookId = account;
        var button = new SceneObject("Share");
        button.Add<LoggedIntoFacebook>(it => it.RequireMissionSuccess = needsVictory);
        Assert.Equal(isOffered, button.Active);
        button.Send("OnRelease", true);
        Assert.Equal(isOfferedAgain, button.Active);
    }

    [Fact]
    public void All_words_have_room_in_all_languages()
    {
        var (drone, weapon) = (StaticDataFinder.GetRudid("DZ2")!, StaticDataFinder.GetWeapon("Rocket_K4R1")!);
        PersistentDataManager.UnlockWeapon("Missile_K4M1", true, false);
        // Run in this order within one visit to the hangar, so a view starts from where the one
        // before it left the screen. The empty first action looks at the hangar just as it opens.
        Action[] views =
        [
            () => { }, () => player.Game.Click("Slot2"), () => player.Game.Press(Key.D), () => player.Game.Click("DZ3"),
            () => D_Panel_PurchaseSlotPopUp.Open(drone, (_, _) => { }),
            () => D_Panel_RestrictedPurchase.Open(weapon, (_, _) => { }),
            () => RudidFullUpgradePopup.Open(drone), () => WeaponFullUpgradePopup.Open(weapon),
            () => RudidInfoPanel.Open(drone, true),
            () => WeaponPurchaseAttention.Open(weapon, () => { }), () => PurchaseCongrat.Open(weapon, () => { }),
            () => D_Panel_RecommendPurchasePopup.Open(weapon, "Label_AdviseWeapon", _ => { }),
            () => D_Panel_RecommendEquippePopup.Open(drone, () => { }), RecommendedPopUpScript.OpenOnce,
            () => D_Panel_WeaponAblityPopUp.Open(D_Panel_WeaponAblityPopUp.OtherTiers,
                "Label_OtherTiers", "Label_OtherTiersDesc"),
            () => D_Panel_WeaponAblityPopUp.Open(D_Panel_WeaponAblityPopUp.AlreadyCarried,
                "Label_AlreadyCarried", "Label_AlreadyCarriedDesc"),
            () => RUDID_PanelManager.GoToState(CanvasEnhancementScreen.Name),
        ];
        var cut = new List<string>();
        // The loop value is not used; it only makes one round for each language. The hangar is
        // opened anew in each round, after the language has changed.
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            Prefs.Delete("RecommendationExplained");
            Open();
            foreach (var show in views)
            {
                show();
                player.Game.Run(0.4f);
                // Findings are collected instead of asserted here, so that one failure lists the
                // cut words of all languages and views. Distinct later drops those that several
                // views share.
                cut.AddRange(Scene.GetAll<Text>().Where(text => text.Block.IsCut || text.Shown.StartsWith(']'))
                    .Select(text => $"{text.Owner.Name}: {text.Shown}"));
                // Closes popups until none is left, since one may lie on top of another and would
                // otherwise still be there in the next view.
                while (Q_StateManager.self!.IsPopupActive)
                    RUDID_PanelManager.DeactivatePopUp();
            }
        }
        Assert.Empty(cut.Distinct());
        Assert.Empty(player.Game.Errors);
    }
}
