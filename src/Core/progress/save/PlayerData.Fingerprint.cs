using System.Security.Cryptography;
using System.Text;

namespace Kestrova;

public sealed partial class PlayerData
{
    /// <summary>
    /// A hash that tells whether two saves hold the same progress. It leaves out what a start of the game, a launch, a login and the hour
    /// write, what the player was told, and what waits: prizes, and payments for a flight that may come back. Empty for a text that isn't a
    /// save.
    /// </summary>
    public static string Fingerprint(string save)
    {
        try
        {
            var it = SaveText.Read<PlayerData>(save);
            it.pk = "";
            it.versionToken = "";
            it.lastSavedTime = 0;
            it.SessionCount = 0;
            it.facebookId = "";
            it.facebookName = "";
            it.DBFBConnected = false;
            it.friends = [];
            it.HV_AM_userName = "";
            it.HV_AM_name = "";
            it.HV_AM_loginType = 0;
            it.userCountry = "";
            it.DailyMissionDataString = "";
            it.OfferPackData = "";
            it.m_OneTimeOfferDisplayCount = 0;
            it.m_OneTimeOfferResetTimer = 0;
            it.experiencePointsBeforeMission = 0;
            it.SelectedGameMode = GameMode.ChallengMode;
            it.selectedMission = null;
            it.EventSelectedRudid = null;
            it.IsLeEventUnlock = false;
            it.IsDailyMissionUnlock = false;
            it.IsExclainationDone = false;
            it.PVP_FTUE_loading_screen_displayCount = 0;
            it.storyEvents.RemoveAll(story => story.IsLocked);
            it.storyEvents.ForEach(story => story.visited = false);
            it.missionData.RemoveAll(mission => mission.IsUntouched || mission.pk == nameof(Mission.DailyMission_Templet1));
            it.PlayerModeWiseData.RemoveAll(mode => mode.CurrentSelectedMissionID == "");
            foreach (var drone in it.unlockedDrones.Concat(it.PlayerModeWiseData.Select(mode => mode.selectedRudid).OfType<PlayerRudidData>()))
                drone.modeWiseRudidLoadOutData.RemoveAll(loadout => loadout._mode != GameMode.ChallengMode);

            it.m_PlayerEnergyData = [];
            it.RepairRudidList = [];
            it.EventPrizes = [];
            it.OldPrizes = null;
            if (it.PaidEntry is { } entry)
                it.MatchDeposit.Add(new($"{entry.Currency}", entry.Amount));

            foreach (var paid in it.MatchDeposit)
                it.currency.Find(money => money.pk == paid.pk)?.currencyAmount += paid.currencyAmount;

            it.PaidEntry = null;
            it.MatchDeposit = [];
            return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(SaveText.Write(it))))[..16];
        }
        catch (InvalidOperationException)
        {
            return "";
        }
    }
}
