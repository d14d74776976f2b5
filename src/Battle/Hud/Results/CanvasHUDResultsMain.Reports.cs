/*
 * Sends the mission's outcome, time, campaign end and rewards to analytics. ResultHVA runs once
 * the report delay after OnStarted has passed, when the result is already paid; ReportLesson is
 * called from there and again by OnButton_Continue, with another suffix.
 */
namespace Kestrova;

/// <summary>What analytics hear of a mission's end.</summary>
public sealed partial class CanvasHUDResultsMain
{
    void ResultHVA()
    {
        ReportLesson("");
        // Quitting from the pause menu has already set MissionQuit, which must not be overwritten
        // with a defeat.
        if (Rudid4HVA.MissionResult == HVENUM.NONE)
            Rudid4HVA.MissionResult = result.IsWon ? HVENUM.MissionWin : HVENUM.MissionFail;

        Rudid4HVA.MissionTime = Duration;
        var campaign = Mode switch
        {
            GameMode.StoryMode => "Living_Hell",
            GameMode.ChallengMode => "Imminent_Threat",
            _ => "",
        };
        if (campaign != "")
            Rudid4HVA.MissionSelectStartEnd(campaign + "_End", HVAMissionSelect.END);

        var levelUp = Prefs.GetInt(PersistentDataManager.PendingRankUpKey) == 1;
        // DefaultIfEmpty yields one default item when nothing was earned, so a reward report goes
        // out even then.
        foreach (var item in result.Items.DefaultIfEmpty())
            Rudid4HVA.MissionReward(campaign, item, HVAMissionSelect.END, levelUp);
    }

    /// <summary>Reports a step of the missions that teach. Does nothing for others.</summary>
    void ReportLesson(string step)
    {
        // The first two states end in their own null arms, so they never reach the Story_T1_M1
        // case. First_WeaponUpgrade with Challenge_T1_C2 and the step "_Continue" sends
        // "FTUE_Imminent_Threat_2_End_Continue".
        var lesson = (PersistentDataManager.playerData!.FtueSaveState, result.Mission?.pk) switch
        {
            (eFTUE_SAVE_STATE.First_WeaponUpgrade, "Challenge_T1_C1") => "Imminent_Threat_1",
            (eFTUE_SAVE_STATE.First_WeaponUpgrade, "Challenge_T1_C2") => "Imminent_Threat_2",
            (eFTUE_SAVE_STATE.First_WeaponUpgrade, _) => null,
            (eFTUE_SAVE_STATE.First_Living_Hell, "Challenge_T1_C3") => "Imminent_Threat_3",
            (eFTUE_SAVE_STATE.First_Living_Hell, _) => null,
            (_, "Story_T1_M1") when !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.Player_Profile) =>
                "Living_Hell_1",
            _ => null,
        };
        if (lesson != null)
            Rudid4HVA.FTUEHVA($"FTUE_{lesson}_End{step}");
    }
}
