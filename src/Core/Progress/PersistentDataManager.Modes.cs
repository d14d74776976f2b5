namespace Kestrova;

public static partial class PersistentDataManager
{
    /// <summary>True in a match against other players.</summary>
    public static bool IsMatch => gameMode == GameMode.PVPMode;

    /// <summary>The mode whose drone and weapons the given mode uses. Stories and the challenge of the day share those of the challenges.</summary>
    public static GameMode GetCommonGameMode(GameMode mode) =>
        mode is GameMode.StoryMode or GameMode.DailyChallenge ? GameMode.ChallengMode : mode;

    /// <summary>The player's data of the present mode.</summary>
    public static PlayerModeData? GetModeData => playerData?.GetModeData;

    /// <summary>Doesn't save.</summary>
    public static void ReplaceGameModeData(PlayerModeData data, GameMode mode)
    {
        var modes = LoadedPlayerData.PlayerModeWiseData;
        if (modes.Find(entry => entry.GMode == mode) is { } entry)
            modes.Remove(entry);

        modes.Add(data);
    }

    /// <summary>The highest tier of the story that the player has reached.</summary>
    public static int MaxStoryTier =>
        (int)(playerData?.GetModeSpecificData(GameMode.StoryMode).MaxTier ?? eCampaignType.Tier_1);

    /// <summary>Goes back from an event or a match to the campaign, as the player left it.</summary>
    public static void ReturnToCampaign()
    {
        gameMode = _PreviousgameMode;
        if (GetModeData is not { CurrentSelectedMissionID.Length: > 0 })
            gameMode = GameMode.ChallengMode;   // after a restart the previous mode isn't known

        SetCurrentMission(GetModeData?.CurrentSelectedMissionID ?? "");
    }

    /// <summary>The present time in seconds, for conditions and challenges, despite the name. A match against others never stands still.</summary>
    public static float GetTimeScale => IsMatch ? Time.RealNow : Time.Now;

    /// <summary>The present time for promotions, in seconds since 1970.</summary>
    public static long eventPromotionTimeInSecond => (long)ServerTime.EventPromotionTime;
}
