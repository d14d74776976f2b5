using System.Security.Cryptography;
using System.Text;

namespace Kestrova;

public sealed partial class PlayerData
{
    /// <summary>
    /// A hash that tells whether two saves hold the same progress. It leaves out values that change without progress: at a start of the game, at
    /// a mission's launch, at a login, by the clock, and when the player was told something. It also leaves out prizes that are still owed, and
    /// counts payments that may still be returned as money. Empty for a text that isn't a save.
    /// </summary>
    public static string ComputeFingerprint(string save)
    {
        try
        {
            var progress = SaveText.Read<PlayerData>(save);
            progress.pk = "";
            progress.versionToken = "";
            progress.lastSavedTime = 0;
            progress.SessionCount = 0;
            progress.facebookId = "";
            progress.facebookName = "";
            progress.DBFBConnected = false;
            progress.friends = [];
            progress.HV_AM_userName = "";
            progress.HV_AM_name = "";
            progress.HV_AM_loginType = 0;
            progress.userCountry = "";
            progress.DailyMissionDataString = "";
            progress.OfferPackData = "";
            progress.m_OneTimeOfferDisplayCount = 0;
            progress.m_OneTimeOfferResetTimer = 0;
            progress.experiencePointsBeforeMission = 0;
            progress.SelectedGameMode = GameMode.ChallengMode;
            progress.selectedMission = null;
            progress.EventSelectedRudid = null;
            progress.IsLeEventUnlock = false;
            progress.IsDailyMissionUnlock = false;
            progress.IsExclainationDone = false;
            progress.PVP_FTUE_loading_screen_displayCount = 0;
            progress.storyEvents.RemoveAll(story => story.IsLocked);
            progress.storyEvents.ForEach(story => story.visited = false);
            progress.missionData.RemoveAll(mission => mission.IsUntouched || mission.pk == nameof(Mission.DailyMission_Templet1));
            progress.PlayerModeWiseData.RemoveAll(mode => mode.CurrentSelectedMissionID == "");
            foreach (var drone in progress.unlockedDrones.Concat(progress.PlayerModeWiseData.Select(mode => mode.selectedRudid).OfType<PlayerRudidData>()))
                drone.modeWiseRudidLoadOutData.RemoveAll(loadout => loadout._mode != GameMode.ChallengMode);

            progress.m_PlayerEnergyData = [];
            progress.RepairRudidList = [];
            progress.EventPrizes = [];
            progress.OldPrizes = null;
            if (progress.PaidEntry is { } entry)
                progress.MatchDeposit.Add(new($"{entry.Currency}", entry.Amount));

            foreach (var paid in progress.MatchDeposit)
                progress.currency.Find(money => money.pk == paid.pk)?.currencyAmount += paid.currencyAmount;

            progress.PaidEntry = null;
            progress.MatchDeposit = [];
            return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(SaveText.Write(progress))))[..16];
        }
        catch (InvalidOperationException)
        {
            return "";
        }
    }
}
