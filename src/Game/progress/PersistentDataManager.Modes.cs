namespace Kestrova;

public static partial class PersistentDataManager
{
    /// Stories, challenges and the challenge of the day are flown with one drone and its weapons.
    public static GameMode GetCommonGameMode(GameMode mode) =>
        mode is GameMode.StoryMode or GameMode.DailyChallenge ? GameMode.ChallengMode : mode;

    /// The highest tier of the story that the player has reached.
    public static int MaxStoryTier =>
        (int)(playerData?.GetModeSpecificData(GameMode.StoryMode).MaxTier ?? eCampaignType.Tier_1);
}
