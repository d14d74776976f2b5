namespace Kestrova;

/// <summary>How far the player is in one mode, and with which drone.</summary>
public sealed class PlayerModeData
{
    public GameMode GMode = GameMode.StoryMode;
    public string CurrentSelectedMissionID = "";
    public eCampaignType CurrentTier = eCampaignType.Tier_1;
    public eCampaignType MaxTier = eCampaignType.Tier_1;
    public PlayerRudidData? selectedRudid = new();
}
