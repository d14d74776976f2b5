namespace Kestrova;

/// How far the player is in one mode, and with which drone.
public sealed class PlayerModeData
{
    public GameMode GMode = GameMode.StoryMode;
    public string CurrentSelectedMissionID = "";
    public eCampaignType CurrentTier = eCampaignType.Tier_1, MaxTier = eCampaignType.Tier_1;
    public PlayerRudidData? selectedRudid = new();
}
