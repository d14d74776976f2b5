namespace Kestrova;

/// How far the player is in one mode.
public sealed class PlayerModeData
{
    public GameMode GMode = GameMode.StoryMode;
    public eCampaignType MaxTier = eCampaignType.Tier_1;
}
