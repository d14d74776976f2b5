namespace Kestrova;

/// <summary>Friends, scores, and matches against others.</summary>
public static partial class PersistentDataManager
{
    const int MaxRememberedBots = 20;

    /// <summary>How many of the oldest names are forgotten together once there are too many.</summary>
    const int ForgottenBotCount = 5;

    public static List<PlayerFriend> GetFriends() => LoadedPlayerData.friends;
    public static bool HasFriend(string friendID) => LoadedPlayerData.friends.Exists(friend => friend.id == friendID);

    public static void UpdateFriendsList(List<PlayerFriend>? friendsToAdd)
    {
        foreach (var friend in friendsToAdd ?? [])
            if (!HasFriend(friend.id))
                LoadedPlayerData.friends.Add(friend);

        SavePlayerData();
    }

    /// <summary>Keeps the best score of each mission, and sends a new best score to the leaderboards.</summary>
    public static void SaveScore(string missionPK, int score)
    {
        var best = LoadedPlayerData.localPlayerScores.Find(entry => entry.missionPK == missionPK);
        if (best?.score >= score)
            return;

        if (best != null)
            LoadedPlayerData.localPlayerScores.Remove(best);

        LoadedPlayerData.localPlayerScores.Add(new(missionPK, score, LoadedPlayerData.pk, DateTime.Now));
        Send(missionPK, score);
        SavePlayerData();
    }

    static void Send(string missionPK, int score) =>
        GlobalAccessor.Self.db?.SaveScore(missionPK, score, () => { }, () => { });

    /// <summary>Sends the best scores on this device to the leaderboards.</summary>
    public static void ResendScores()
    {
        foreach (var score in LoadedPlayerData.localPlayerScores)
            if (score.score > 0)
                Send(score.missionPK, score.score);
    }

    public static PVPStats StatsPVP => LoadedPlayerData.pvpStats;
    public static List<string> PVPBots => LoadedPlayerData.pvpBots;

    /// <summary>Remembers the name of a bot from a match, so that the player doesn't meet it again at once. Doesn't save.</summary>
    public static void AddBotPVP(string name)
    {
        if (PVPBots.Contains(name))
            return;

        PVPBots.Add(name);
        if (PVPBots.Count > MaxRememberedBots)
            PVPBots.RemoveRange(0, ForgottenBotCount);
    }

    /// <summary>Invites others to a private match.</summary>
    public static void ShareRoomCode(string? roomCode)
    {
        if (string.IsNullOrEmpty(roomCode))
            return;

        // A single character, such as "0", is no link.
        var link = PluginsManager.GetVariableValue("SHARE_ONELINK_URL") is { Length: > 1 } remote
            ? remote
            : Settings.Text("shareLink");
        HV_SocialShareManager._ShareTextToAll($"{LocalizationPlatform.FormatText("Match_Invitation", roomCode)}\n{link}".TrimEnd(), "");
    }

    /// <summary>The live service's name of a statistic; empty for statistics that it doesn't get.</summary>
    public static string GetGOWStatsKey(string statsKey) => statsKey switch
    {
        "FiredAny" => "stats_shorts_fired",
        "EnemiesKilled" => "stats_enemy_killed",
        "AllVehicleEnemiesKilled" => "stats_enemy_vehicle_destroyed",
        "AllSoldierEnemiesKilled" => "stats_enemy_soldiers_killed",
        _ => "",
    };

    public static void SendPlayerStatsToGOW()
    {
        var profile = new Dictionary<string, object>();
        foreach (var name in new[] { "AllVehicleEnemiesKilled", "AllSoldierEnemiesKilled", "EnemiesKilled", "FiredAny" })
            profile[GetGOWStatsKey(name)] = StatManagerScript.GetTotal(name);

        profile["max_tier"] = $"{LoadedPlayerData.GetModeSpecificData(GameMode.StoryMode).MaxTier}";
        if (LoadedPlayerData.maxMissionCompletedPK is { } last)
            profile["last_completed_mission"] = last;

        HVGameOfWhalesManager.SendUserEventData(profile);
    }
}
