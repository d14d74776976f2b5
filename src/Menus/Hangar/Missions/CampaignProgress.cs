namespace Kestrova;

/// <summary>Where the player stands in the campaign.</summary>
static class CampaignProgress
{
    /// <summary>False for missions whose scenes come with a later version of the game. The catalogue names them already.</summary>
    public static bool IsInThisVersion(this MissionStaticData mission) => Scene.CanLoad(MissionLaunch.GetSceneName(mission));

    public static List<MissionStaticData> Missions =>
        StaticDataFinder.GetAllMissions().FindAll(mission => mission.eTierNumber != eCampaignType.NONE && mission.IsInThisVersion());

    public static bool IsOpen(this MissionStaticData mission) =>
        PersistentDataManager.allowLockedMissionSelect || PersistentDataManager.CheckMissionUnlocked(mission);

    public static bool IsWon(this MissionStaticData mission) => PersistentDataManager.CheckMissionComplted(mission);

    /// <summary>The missions of a chapter in one mode, in their order.</summary>
    public static List<MissionStaticData> GetSeries(eCampaignType tier, GameMode mode) =>
    [
        .. StaticDataFinder.GetAllMissions().Where(mission => mission.eTierNumber == tier && mission.missionMode == mode)
            .OrderBy(mission => mission.missionPosition),
    ];

    /// <summary>
    /// Finds the next mission to win, in the earliest chapter that has one. If both series of that chapter have one, the series that
    /// <paramref name="last"/> leads into comes first.
    /// </summary>
    public static MissionStaticData? FindNextToWin(this MissionStaticData last)
    {
        var candidates = last.unlockedMissions.Concat(StaticDataFinder.GetAllMissions()).Where(IsToWin);
        var earliest = candidates.MinBy(mission => mission.eTierNumber);
        return earliest is null ? null : GetSeries(earliest.eTierNumber, earliest.missionMode).Find(IsToWin);
    }

    static bool IsToWin(MissionStaticData mission) =>
        mission.eTierNumber != eCampaignType.NONE && mission.IsOpen() && !mission.IsWon() && mission.IsInThisVersion();

    /// <summary>The first of the missions that were won least often. Null before the first victory.</summary>
    public static MissionStaticData? WonLeastOften => StaticDataFinder.GetAllMissions()
        .Where(mission => mission.eTierNumber != eCampaignType.NONE && mission.IsWon() && mission.IsInThisVersion())
        .MinBy(mission => mission.FindRecord()?.noOfWins ?? 0);

    /// <summary>How often the player has won the mission, and how often lost it since the last victory. Null before the first flight.</summary>
    public static PlayerMissionData? FindRecord(this MissionStaticData mission) =>
        PersistentDataManager.playerData!.missionData.Find(played => played.pk == mission.pk);

    /// <summary>Chooses another mission to replay after a replay that was won. Does nothing while there is a mission left to win.</summary>
    public static void ChooseNextReplay()
    {
        var flown = PersistentDataManager.GetCurrentMissionStaticData();
        if (flown is null || !flown.IsWon())
            return;

        var isFirstVictory = PersistentDataManager.CheckMissionEventJustCompleted(flown);
        if (isFirstVictory || flown.FindNextToWin() != null)
            return;

        var hasWonLastFlight = flown.FindRecord() is { attempts: 0 };   // defeats since the last victory
        if (hasWonLastFlight && WonLeastOften is { } next)
            Choose(next);
    }

    /// <summary>Makes this the current mission. Sets the mode, too, as the map may have been left on the other one.</summary>
    public static void Choose(MissionStaticData mission)
    {
        PersistentDataManager.gameMode = mission.missionMode;
        PersistentDataManager.GetModeData!.CurrentSelectedMissionID = mission.pk;   // for the next return to this mode
        PersistentDataManager.SetCurrentMission(mission.pk);
    }
}
