/*
 * Plays the end of the first story mission on the missions' screen: a debriefing, a popup with
 * presents and a popup for the newly unlocked mission. The test crashes the game once before the
 * debriefing is answered and once after all presents were given. The first crash must bring the
 * debriefing back, the second must neither repeat it nor double the presents. OpenMissions sets up
 * the catalogue and the scenes anew after each restart.
 */
namespace Kestrova.Tests;

public sealed class StoryPostTests : IDisposable
{
    const string WonMission = nameof(Mission.Story_T1_M1);
    const string Next = nameof(Mission.Story_T1_M2);
    const string DebriefingPopup = "StoryPostPopUp_UGUI";

    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    /// <summary>Opens the missions' screen. The catalogue has presents for a player who unlocks the next mission.</summary>
    void OpenMissions()
    {
        GameAssemblies.RegisterTemplates();
        // The added constant has the next mission's name as its key and the two presents as its
        // value. In a raw string with three dollar signs, three braces insert a value and fewer
        // are plain JSON. The link between the missions follows, because both must be in the
        // catalogue to be found.
        StaticDataManager.InitFromGenericDTO([.. LoadGameStaticData.RetrieveGameStaticData("gameData.json"),
            new($$$"""{"x":[{"model":"static_game_data.globalconstant","pk":"{{{Next}}}","fields":{"value":"AirStrike,ReserveFlares"}}]}""")]);
        StaticDataFinder.GetMission(WonMission)!.unlockedMissions.Add(StaticDataFinder.GetMission(Next)!);
        PlayerEnergyController.Init();
        // Gives each mission in the catalogue a scene that does nothing, and answers null for
        // other names.
        player.Game.Scenes.Sources.Add(name => StaticDataFinder.GetMission(name) is null ? null : () => { });
        Prefs.Set(Q_StateManager.NextScreenKey, CanvasMissionScreen.Name);
        Scene.Load("frontend_F");
        player.Game.Run(2);
    }

    static string? Popup => Q_StateManager.self!.popUpHistory.LastOrDefault()?.Name;

    [Theory, InlineData(Key.Enter), InlineData(Key.Escape)]
    public void The_first_mission_of_the_story_is_told_once_and_gives_its_presents_once(Key answer)
    {
        PersistentDataManager.SetMissionEventCompleted(WonMission, isInGame: true);
        PersistentDataManager.gameMode = GameMode.StoryMode;
        PersistentDataManager.GetModeData!.CurrentSelectedMissionID = WonMission;
        PersistentDataManager.SetCurrentMission(WonMission);
        OpenMissions();
        Assert.Equal(DebriefingPopup, Popup);
        // Crashes while the debriefing is still open. As it was not answered, it must be told
        // again.
        player.CrashAndRestart();
        OpenMissions();
        Assert.Equal(DebriefingPopup, Popup);
        player.Game.Press(answer);
        player.Game.Run(0.5f);
        Assert.Equal("SimpleOkRewardPopup_UGUI", Popup);
        player.Game.Press(Key.Enter);
        player.Game.Run(1.5f);
        Assert.Equal(D_Panel_MissionUnlockPopUp.Name, Popup);

        player.CrashAndRestart();
        OpenMissions();
        Assert.NotEqual(DebriefingPopup, Popup);
        // A count of 1 shows both that the presents survived the crash and that opening the screen
        // again did not add more.
        Assert.Equal(1, PersistentDataManager.GetNumGifts("AirStrike"));
        Assert.True(PersistentDataManager.IsBoosterEquiped(GiftType.AirStrike));
        Assert.Equal(1, PersistentDataManager.GetNumGifts("ReserveFlares"));
        Assert.Empty(player.Game.Errors);
    }
}
