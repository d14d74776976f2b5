namespace Kestrova;

/// <summary>How likely a mission of the day comes from a tier.</summary>
public sealed class StructTierProbability
{
    /// <summary>The tier, despite the name.</summary>
    public eCampaignType CampaignIndex;

    /// <summary>Percent.</summary>
    public float Probability;
}
