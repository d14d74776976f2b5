using System.Security.Cryptography;
using System.Text;

namespace Kestrova;

public sealed partial class PlayerData
{
    /// A hash that tells whether two saves hold the same progress. It leaves out what a start of the game, a launch, a login and the hour
    /// write, what the player was told, and what waits: prizes, and payments for a flight that may come back. Empty for a text that isn't a
    /// save.
    public static string Fingerprint(string save)
    {
        try
        {
            var it = SaveText.Read<PlayerData>(save);
            (it.pk, it.versionToken, it.lastSavedTime, it.SessionCount) = ("", "", 0, 0);
            (it.facebookId, it.facebookName, it.DBFBConnected, it.friends) = ("", "", false, []);
            (it.HV_AM_userName, it.HV_AM_name, it.HV_AM_loginType, it.userCountry) = ("", "", 0, "");
            (it.DailyMissionDataString, it.OfferPackData, it.m_OneTimeOfferDisplayCount, it.m_OneTimeOfferResetTimer) = ("", "", 0, 0);
            (it.experiencePointsBeforeMission, it.SelectedGameMode, it.selectedMission, it.EventSelectedRudid) = (0, GameMode.ChallengMode, null, null);
            (it.IsLeEventUnlock, it.IsDailyMissionUnlock, it.IsExclainationDone, it.PVP_FTUE_loading_screen_displayCount) = (false, false, false, 0);
            it.storyEvents.RemoveAll(story => story.IsLocked);
            it.storyEvents.ForEach(story => story.visited = false);
            it.missionData.RemoveAll(mission => mission.IsUntouched || mission.pk == nameof(Mission.DailyMission_Templet1));
            it.PlayerModeWiseData.RemoveAll(mode => mode.CurrentSelectedMissionID == "");
            foreach (var drone in it.unlockedDrones.Concat(it.PlayerModeWiseData.Select(mode => mode.selectedRudid).OfType<PlayerRudidData>()))
                drone.modeWiseRudidLoadOutData.RemoveAll(loadout => loadout._mode != GameMode.ChallengMode);
            (it.m_PlayerEnergyData, it.RepairRudidList, it.EventPrizes, it.OldPrizes) = ([], [], [], null);
            if (it.PaidEntry is { } entry)
                it.MatchDeposit.Add(new($"{entry.Currency}", entry.Amount));
            foreach (var paid in it.MatchDeposit)
                it.currency.Find(money => money.pk == paid.pk)?.currencyAmount += paid.currencyAmount;
            (it.PaidEntry, it.MatchDeposit) = (null, []);
            return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(SaveText.Write(it))))[..16];
        }
        catch (InvalidOperationException)
        {
            return "";
        }
    }
}
