/*
 * Checks which tip the loading screen picks and where it leads when a level does not exist.
 * CollectTips stores the name of the next level, loads the loading scene and reads the tip, as
 * many times as asked. The choice depends on the game mode, the level, the player's victories and
 * weapons, and on what was shown before, so the order of the calls within a test matters.
 */
namespace Kestrova.Tests;

public sealed class LoadingTests : IDisposable
{
    readonly NewPlayer player = new();

    public LoadingTests() => GameAssemblies.RegisterTemplates();

    public void Dispose() => player.Dispose();

    /// <summary>Loads a level several times, and returns the tips that the loading screen shows.</summary>
    string[] CollectTips(string level, int times) => [.. Enumerable.Range(0, times).Select(_ =>
    {
        // Stored again before each load, because the loading screen takes its target from this
        // key.
        Prefs.Set(LoadingScene.NextSceneKey, level);
        Scene.Load("loading");
        player.Game.Run(0.1f);
        // Relies on the tip being the last text below the panel; a text added after it would be
        // read instead.
        return Scene.Get<D_panel_UGI_Loading>()!.Owner.GetAllBelow<Text>().Last().Value;
    })];

    [Fact]
    public void New_pilots_are_told_how_to_aim_and_others_something_new()
    {
        PersistentDataManager.gameMode = GameMode.StoryMode;
        // The two tips for new pilots take turns in story mode, starting with the one about
        // aiming.
        Assert.Equal(["Tip_Aim", "Tip_Lead", "Tip_Aim"], CollectTips("level", 3));
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        Assert.True(CollectTips("level", 20).Distinct().Count() > 3);
        Assert.DoesNotContain("Tip_Aim", CollectTips("", 20));
        PersistentDataManager.gameMode = GameMode.PVPMode;
        var matches = CollectTips("level", 5);
        // The first three loads before a match explain the match, and later ones must bring
        // something else.
        Assert.Equal(["Tip_Match", "Tip_Match", "Tip_Match"], matches[..3]);
        Assert.DoesNotContain("Tip_Match", matches[3..]);
    }

    [Fact]
    public void The_loading_screen_shows_tips_for_this_flight()
    {
        Assert.Equal(["Tip_Aim"], CollectTips("Challenge_T1_C1", 1));
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        // Sixty draws make it very likely that a tip for a weapon the player lacks would turn up
        // if it were allowed.
        Assert.DoesNotContain(CollectTips("", 60), tip => tip is "Tip_Rocket" or "Tip_Missile");   // the player has neither rockets nor missiles
        foreach (var won in (string[])["Challenge_T1_C1", "Challenge_T1_C2", "Challenge_T1_C3"])
            player.Save.missionData.Add(new(won) { noOfWins = 1 });

        // The rocket is unlocked first and then put on the plane, since the tip speaks of what is
        // on the wing.
        PersistentDataManager.UnlockWeapon("Rocket_K4R1", saveImmediate: true, _isRestore: true);
        PersistentDataManager.EquipWeapon("DZ1", "Rocket_K4R1");
        Assert.Equal("New on the wing: Sling. Let the first rocket show you how long it falls, then aim ahead.",
            CollectTips("Challenge_T1_C4", 1)[0]);
        // The same level again: the news about the weapon has been told, so the news about the new
        // target takes its turn.
        Assert.Equal("New today: Trucks. Watch them for three seconds before you fire.", CollectTips("Challenge_T1_C4", 1)[0]);
    }

    [Fact]
    public void A_level_that_is_missing_leads_to_the_menu()
    {
        PlayerEnergyController.Init();
        Prefs.Set(LoadingScene.NextSceneKey, "nowhere");
        Prefs.Set(LoadingScene.NextPlaceKey, "nowhere_art");
        Scene.Load("loading");
        player.Game.Run(1);
        Assert.Equal("frontend_F", Scene.Current);
        // The joined text is empty only if both keys are, so neither missing name can send the
        // next loading astray.
        Assert.Equal("", Prefs.GetText(LoadingScene.NextSceneKey) + Prefs.GetText(LoadingScene.NextPlaceKey));
    }
}
