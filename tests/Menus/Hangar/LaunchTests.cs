/*
 * Checks the way from the home screen into a mission and what it costs. The constructor offers a
 * single mission scene, Challenge_T1_C1, starts the energy and repair controllers and loads the
 * front end, so each test begins on the home screen. Start then takes the usual way through the
 * mission map, and the tests compare the current scene, the energy in the save and the stored name
 * of the next scene.
 */
namespace Kestrova.Tests;

public sealed class LaunchTests : IDisposable
{
    const int MaxEnergy = 10;

    readonly NewPlayer player = new();

    public LaunchTests()
    {
        GameAssemblies.RegisterTemplates();
        // An empty action is enough for a scene that only has to load. For other names this source
        // returns null, so they have no mission scene.
        player.Game.Scenes.Sources.Add(name => name == "Challenge_T1_C1" ? () => { } : null);
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        Scene.Load("frontend_F");
        player.Game.Run(0.5f);
    }

    public void Dispose() => player.Dispose();

    int Energy => player.Save.m_PlayerEnergyData[0].m_CurrentEnergylevel;

    void Start()
    {
        player.Game.Click("Label_Missions");
        player.Game.Run(0.5f);
        player.Game.Press(Key.Enter);
        player.Game.Run(1);
    }

    [Fact]
    public void A_mission_is_two_clicks_from_home_and_costs_energy_once()
    {
        Start();
        Assert.Equal("Challenge_T1_C1", Scene.Current);
        Assert.Equal(MaxEnergy - 1, Energy);
        // The cost must be in the save and must not be taken a second time when the game comes
        // back.
        player.Restart();
        Assert.Equal(MaxEnergy - 1, Energy);
        Assert.Equal("", Prefs.GetText(LoadingScene.NextSceneKey));
    }

    [Fact]
    public void Without_energy_a_popup_tells_when_it_comes_and_counts_it_as_it_does()
    {
        MenuSteps.UseUpEnergy();
        Start();
        // Energy takes 8 minutes to come, and Start has used up some seconds of them, so the
        // prefix accepts 07:50 to 07:59.
        Assert.StartsWith("Next in 07:5", Shown("Next"));
        player.Game.Run(480);
        Assert.EndsWith("1 / 10", Shown("Energy"));

        static string Shown(string name) => Scene.Find(o => o.Name == name)!.Get<Text>()!.ShownText;
    }

    [Fact]
    public void Home_starts_what_it_shows_when_the_map_was_left_on_a_locked_mission()
    {
        HVGameVariable.Instance.IsFTUESKIP = true;   // opens the story, which is locked at first
        // Digit2 turns the map to the locked story, Escape returns home, and Enter must then start
        // the challenge that home shows.
        foreach (var key in (Key[])[Key.F1, Key.Digit2, Key.Escape, Key.Enter])
        {
            player.Game.Press(key);
            player.Game.Run(1);
        }

        Assert.Equal("Challenge_T1_C1", Scene.Current);
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.gameMode);
    }

    /// <summary>
    /// Pairs the popup expected with the deed that prevents the start. An empty name means that no
    /// popup is checked.
    /// </summary>
    public static readonly TheoryData<string, Action<PlayerData>> Obstacles = new()
    {
        { "RudidRepairPopup_UGUI", _ => RudidRepairController.Instance.AddOrUpdateRudidHealthData("DZ1", 5) },
        { "EnergyExaustNoPopup_UGUI", _ => MenuSteps.UseUpEnergy() },
        { "", _ => PersistentDataManager.EquipWeapon("DZ1", WeaponType.None, 0) },
        { "", save =>
            {
                PersistentDataManager.UnlockMission(StaticDataFinder.GetMission(Mission.Challenge_T1_C2)!, saveImmediate: false);
                PersistentDataManager.GetModeData!.CurrentSelectedMissionID = "Challenge_T1_C2";   // this mission has no scene here
            } },
    };

    [Theory, MemberData(nameof(Obstacles))]
    public void Nothing_is_spent_on_a_mission_that_does_not_start(string popup, Action<PlayerData> obstacle)
    {
        obstacle(player.Save);
        // Read after the obstacle, because one of the obstacles uses up the energy itself.
        var energy = Energy;
        Start();
        Assert.Equal("frontend_F", Scene.Current);
        Assert.Equal(energy, Energy);
        Assert.False(Prefs.Has(LoadingScene.NextSceneKey));
        Assert.True(popup == "" || Scene.Find(o => o.Name == popup) != null);
        Assert.Empty(player.Game.Errors);
    }
}
