namespace Kestrova;

/// <summary>How far the player is in one mode, and with which drone.</summary>
public sealed class PlayerModeData
{
    public GameMode GMode = GameMode.StoryMode;

    /// <summary>The key of the mission last chosen in this mode. It becomes the current mission when the player returns to the mode.</summary>
    public string CurrentSelectedMissionID = "";

    public eCampaignType CurrentTier = eCampaignType.Tier_1;
    public eCampaignType MaxTier = eCampaignType.Tier_1;
    public PlayerRudidData? selectedRudid = new();
}
