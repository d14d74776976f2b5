namespace World.Tests;

/// <summary>From the menu into a mission, with a newly bought weapon.</summary>
public sealed class HangarTests : IDisposable
{
    const string FifthMission = "Challenge_T1_C4";
    const string AdvisedWeapon = "Rocket_K4R1";

    readonly Game game = MenuGame.Start();
    readonly List<string> faults = [];

    /// <summary>Starts at home. Four missions are won and paid, and the upgrade that the next one needs is bought.</summary>
    public HangarTests()
    {
        game.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error)
                faults.Add(text);
        };
        foreach (var mission in new[] { "Challenge_T1_C1", "Challenge_T1_C2", "Challenge_T1_C3", "Story_T1_M1" })
        {
            PersistentDataManager.SetMissionEventCompleted(mission, isInGame: true);
            PersistentDataManager.SetMissionEventCompleted(mission, isInGame: false);   // the victory has been seen
            PersistentDataManager.AdjustCurrency("Standard", StaticDataFinder.GetMission(mission)!.objectiveReward!.GetCashReward());
        }

        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustCurrency("Standard", -300);
        StaticDataFinder.GetWeapon("Cannon_K4C1")!.SetWeponToLevel(1);
        PersistentDataManager.SetCurrentMission(FifthMission);
        PersistentDataManager.GetModeData!.CurrentSelectedMissionID = FifthMission;
        Scene.Load("frontend_F");
        game.Run(0.5f);
    }

    public void Dispose() => game.Dispose();

    void Click(string control)
    {
        game.Click(control);
        game.Run(0.5f);
    }

    /// <summary>Moves the focus to a control with Tab, and presses it.</summary>
    void GoTo(string control)
    {
        for (var i = 0; i < 60 && !game.FindControl(control).IsFocused; i++)
            game.Press(Key.Tab);

        game.Press(Key.Enter);
        game.Run(0.5f);
    }

    [Fact]
    public void The_drone_stands_behind_home_and_hangar_and_a_picture_behind_the_settings()
    {
        foreach (var (button, showsDrone) in new[] { ("Label_Hangar", true), ("settings", false), ("Back", true), ("Back", true) })
        {
            Click(button);
            Assert.Equal(showsDrone, Scene.Get<RudidWeaponAnimationController>() != null);
            Assert.Equal(!showsDrone, Scene.Find(o => o is { Name: "Title", Parent: null }) != null);
        }
    }

    [Theory]
    [InlineData("mouse, on the mission's card")]
    [InlineData("mouse, in the hangar")]
    [InlineData("keyboard, on the mission's card")]
    [InlineData("keyboard, in the hangar")]
    public void The_advised_weapon_can_be_bought_armed_and_used_after_four_victories(string variant)
    {
        var isByKeys = variant.StartsWith("keyboard");
        Action<string> use = isByKeys ? GoTo : Click;
        if (variant.EndsWith("card"))
        {
            use("Label_Missions");
            use("L_GetNow");
            use("Standard");
        }
        else
        {
            use("Label_Hangar");
            use("Slot2");
            use("Label_Unlock");
            use("Standard");
            use("Label_Continue");
            use("Slot2");
            use("Label_Upgrade");
            use("Back");
            use("Back");
            use("Label_Missions");
        }

        Assert.Equal(AdvisedWeapon, $"{PersistentDataManager.GetWeaponInSlot("DZ1", 1)}");

        use("Label_Start");
        Assert.True(game.RunUntil(() => MissionManagerScript.Instance != null, 10));
        for (var i = 0; i < 30 && MissionManagerScript.GetMissionState() != MissionState.InProgress; i++)
        {
            game.Press(Key.Enter);   // closes the briefing
            game.Run(1);
        }

        if (isByKeys)
        {
            game.Press(Key.Digit2);
            game.Press(Key.Space);
        }
        else
        {
            game.Click(LocalizationPlatform.GetTranslatedText($"Weapon_{AdvisedWeapon}"));
            game.MoveTo(new Vector2(Screen.Width, Screen.Height) / 2);
            game.Input.Post(InputEvent.Press(Key.MouseLeft));
        }

        Assert.True(game.RunUntil(() => StatManagerScript.GetStat($"Fired{AdvisedWeapon}") > 0, 2));
        var gun = Scene.GetAll<WeaponScript>().Single(weapon => $"{weapon.WeaponPK}" == AdvisedWeapon);
        Assert.Contains(gun.Owner.GetAllBelow<SoundSource>(), sound => sound.IsPlaying);
        var shot = Scene.GetAll<ProjectileScript>().First(projectile => projectile.WeaponPK == gun.WeaponPK);
        Assert.Equal(variant.EndsWith("card") ? 90 : 100, shot.Get<DamageCauseScript>()!.m_DamageAmount);   // 100 after its upgrade in the hangar
        Assert.Empty(faults);
        Assert.Empty(game.Errors);
    }
}
