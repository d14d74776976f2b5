/*
 * Checks which mission the mission screen chooses after victories, when the next tier opens, and
 * whether its popups have room for their words. Win records victories straight in the player's
 * data, and Open then loads the screen with a given mission as the current one. Victories have to
 * be recorded before Open, because the choice is made from what is stored when the screen comes
 * up.
 */
namespace Kestrova.Tests;

public sealed class MissionScreenTests : IDisposable
{
    readonly NewPlayer player = new();

    public MissionScreenTests()
    {
        Template.Take(typeof(Loader).Assembly);
        PlayerEnergyController.Init();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The mission is set both as the player's current one and as the one selected in its mode, so
    /// that the two agree when the scene loads.
    /// </summary>
    void Open(string current)
    {
        PersistentDataManager.SetCurrentMission(current);
        PersistentDataManager.GetModeData!.CurrentSelectedMissionID = current;
        Prefs.Set("GoToScreen", "CanvasMissionScreen");
        Scene.Load("frontend_F");
        player.Game.Run(4);   // the new mission has been announced
    }

    /// <summary>
    /// Mode and mission in one text, such as "StoryMode Story_T1_M1", so one comparison covers
    /// both.
    /// </summary>
    static string Current => $"{PersistentDataManager.gameMode} {PersistentDataManager.GetCurrentMission()}";

    static void Win(params IEnumerable<string> missions)
    {
        foreach (var mission in missions)
            PersistentDataManager.SetMissionEventCompleted(mission, true);
    }

    [Fact]
    public void After_a_victory_the_next_mission_is_chosen_and_another_one_waits()
    {
        Win("Challenge_T1_C1", "Challenge_T1_C2", "Challenge_T1_C3");
        Open("Challenge_T1_C3");
        Assert.Equal("StoryMode Story_T1_M1", Current);
        player.Game.Click("Label_FrontLine");
        player.Game.Step();
        // The first three challenges are won, so the fourth is preselected. The click that follows
        // shows that a mission already won can still be chosen.
        Assert.Equal("ChallengMode Challenge_T1_C4", Current);
        player.Game.Click("Challenge_T1_C2");
        Assert.Equal("ChallengMode Challenge_T1_C2", Current);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(true, "Challenge_T2_C1", 2)]
    [InlineData(false, "Story_T1_M1", 1)]
    public void The_next_tier_waits_until_this_one_is_won(bool isStoryWon, string next, int tier)
    {
        var first = StaticDataFinder.GetAllMissions().Where(mission => mission.eTierNumber == eCampaignType.Tier_1);
        // Leaves Challenge_T1_C14 open in both cases. With isStoryWon false, the story missions
        // stay open too, so winning the last challenge must not open tier 2.
        Win(first.Where(mission => isStoryWon || mission.missionMode == GameMode.ChallengMode)
            .Select(mission => mission.pk).Where(mission => mission != "Challenge_T1_C14"));
        // Missions that count as completed are recorded once more with false. The first case still
        // expects tier 2, so this must not take the victory back.
        foreach (var mission in first.Where(mission => mission.pk != "Challenge_T1_C14"))
            if (PersistentDataManager.CheckMissionComplted(mission))
                PersistentDataManager.SetMissionEventCompleted(mission.pk, false);
        Win("Challenge_T1_C14");
        Open("Challenge_T1_C14");
        Assert.Equal((next, tier), ($"{PersistentDataManager.GetCurrentMission()}", PersistentDataManager.MaxStoryTier));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void All_words_have_room_in_all_languages()
    {
        Open("Challenge_T1_C1");
        RudidRepairController.Init();
        // Gives the drone DZ1 a stored health of 5 before the loop, for the repair popup that is
        // opened only when needed.
        RudidRepairController.Instance.AddOrUpdateRudidHealthData("DZ1", 5);
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            D_Panel_RudidRepairPopup.OpenWhenNeeded();
            D_Panel_UpgradePopUp.CreateGoToStore(CurrencyType.Premium, 120);
            D_Panel_ConfirmPurchaseYesNo.SetPurchaseToConfirm("Label_Revive", "Label_ReviveDesc", 5, CurrencyType.Premium,
                () => { }, () => { }, _ => { }, true);
            D_Panel_EnergyExaustPopup.SetPopUpInformation("Energy_Exhausted_Heading", "Energy_Exhausted_info", () => { }, null);
            D_Panel_RudidFullyRepairInfoPopup.SetPopUpInformation("Label_Repaired", "Label_ReviveDesc");
            string[] popups =
            [
                "RudidRepairPopup_UGUI", "GoToStorePopUP_UGUI", "PaymentPopup_UGUI", "EnergyExaustNoPopup_UGUI",
                "StoryPopUp_UGUI", "RudidFullyRepairInfoPopup_UGUI",
            ];
            // The first two popups are opened by their own calls above. The last four have only
            // been filled with text so far and are activated here by name.
            foreach (var popup in popups[2..])
                RUDID_PanelManager.ActivatePopUp(popup);
            player.Game.Run(0.5f);
            Assert.Empty(Scene.GetAll<Text>().Where(text => text.Block.IsCut || text.Shown.StartsWith(']')).Select(text => text.Shown));
            // All six are closed before the next round, so that each is opened again after the
            // language has changed.
            foreach (var popup in popups)
                RUDID_PanelManager.DeactivatePopUp(popup);
        }
    }
}
