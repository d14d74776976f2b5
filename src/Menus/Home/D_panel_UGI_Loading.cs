/*
 * Chooses a background on creation, then after a quarter of a second stops the sounds, frees
 * unused assets and loads the next scene. The background is a flight hint for the mission if there
 * is one, otherwise an entry of LoadingBackgrounds.All. The index constants depend on the order of
 * that list, so moving its entries means changing them too. Scene and place arrive through
 * preferences, which are cleared once read.
 */
namespace Kestrova;

/// <summary>The loading screen: frees memory, then loads the scene that the preferences name, else the menu.</summary>
public sealed partial class D_panel_UGI_Loading : Component
{
    const string MenuScene = "frontend_F";

    // Places in the list of backgrounds.
    const int FirstNewPlayerIndex = 7;
    const int SecondNewPlayerIndex = 8;
    const int UsualIndex = 10;
    const int FirstMatchIndex = 11;
    const int AfterMatchIndex = 15;

    // Ranges in that list, without their ends. Those for home and missions begin at 0.
    const int HomeRangeEnd = 7;
    const int MissionRangeEnd = 11;
    /// <summary>
    /// The upper end is excluded, so later matches draw 12, 13 or 14.
    /// </summary>
    const int LaterMatchRangeStart = 12;
    const int LaterMatchRangeEnd = 15;

    /// <summary>
    /// random.Next(100) gives 0 to 99, so 0 to 50 pick the usual background and the other 49 values
    /// a useful one.
    /// </summary>
    const int UsualPercent = 51;
    const int VeteranLevel = 4;
    const int FirstMatchCount = 3;

    protected override void OnCreated() => ChooseBackground();

    protected override void OnStarted() => After(0.25f, LoadNextLevel);

    void ChooseBackground()
    {
        var all = LoadingBackgrounds.All;
        // Without player data, or in a match, no mission is looked up and the choice falls to
        // ChooseIndex.
        var mission = PersistentDataManager.playerData is null || PersistentDataManager.gameMode == GameMode.PVPMode ? null
            : StaticDataFinder.GetMission(Prefs.GetText(LoadingScene.NextSceneKey));
        if (mission != null && FlightHints.Choose(mission) is { } hint)
            Show(hint);
        else if (all.ElementAtOrDefault(ChooseIndex(all)) is { } shown)
            Show(shown);
    }

    static int ChooseIndex(List<LoadingBackgrounds> all)
    {
        var random = Game.Current.Random;
        var isMatch = PersistentDataManager.gameMode == GameMode.PVPMode;
        if (Prefs.GetText(LoadingScene.NextSceneKey) == "")
        {
            if (isMatch)
                return AfterMatchIndex;

            return random.Next(100) < UsualPercent ? UsualIndex : PickUsefulIndex(HomeRangeEnd);
        }

        // A match without player data passes on to the next check, which sends it to the mission
        // range.
        if (isMatch && PersistentDataManager.playerData is { } player)
        {
            if (player.PVP_FTUE_loading_screen_displayCount >= FirstMatchCount)
                return random.Next(LaterMatchRangeStart, LaterMatchRangeEnd);

            // Counts of 0, 1 and 2 show the background for first matches; from 3 on the random
            // range above applies.
            player.PVP_FTUE_loading_screen_displayCount++;
            return FirstMatchIndex;
        }

        if (PersistentDataManager.gameMode != GameMode.StoryMode || PersistentDataManager.GetPlayerLevel() >= VeteranLevel)
            return PickUsefulIndex(MissionRangeEnd);

        // Returns the stored index and stores its partner, so new players see 7 and 8 in turn. Any
        // other stored value is returned once and followed by 7.
        var next = PersistentDataManager.ingameLoadingScreenIndx;
        PersistentDataManager.ingameLoadingScreenIndx = next == FirstNewPlayerIndex ? SecondNewPlayerIndex : FirstNewPlayerIndex;
        return next;

        int PickUsefulIndex(int rangeEnd)
        {
            // The range is cut to the length of the list, so all[i] can't run past its end. If
            // nothing fits the carried weapons, index 0 is used.
            int[] useful = [.. Enumerable.Range(0, Math.Min(rangeEnd, all.Count)).Where(i => all[i].FitsCarriedWeapons)];
            return useful.Length == 0 ? 0 : useful[random.Next(useful.Length)];
        }
    }

    void LoadNextLevel()
    {
        HVProgressBar.ShowFrameProgressBar();
        AudioManagerScript.StopAllSfx();
        StartTask(disposeUnusedAssetsAndLoadLevel());
    }

    Steps disposeUnusedAssetsAndLoadLevel()
    {
        if (Scene.Get<MemoryManager>() is { } memory)
        {
            // Each clean-up is waited for, so both have ended before the next scene starts to
            // load.
            yield return Until(memory.StartTask(memory.removeUIUnusedAssets()));
            yield return Until(memory.StartTask(memory.removeUnusedAssets()));
        }

        var level = Prefs.GetText(LoadingScene.NextSceneKey);
        var art = Prefs.GetText(LoadingScene.NextPlaceKey);
        // Cleared after reading, so a target serves for one loading only and the next one must be
        // set anew.
        Prefs.Set(LoadingScene.NextSceneKey, "");
        Prefs.Set(LoadingScene.NextPlaceKey, "");
        if (!Scene.CanLoad(level))
            level = MenuScene;

        // The place is loaded first and the level added to it. Without a loadable place the level
        // is loaded alone.
        if (art != "" && Scene.CanLoad(art))
        {
            Scene.Load(art);
            Scene.Add(level);
        }
        else
            Scene.Load(level);
    }
}
