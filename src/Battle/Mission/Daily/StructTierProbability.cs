namespace Kestrova;

/// <summary>How likely a mission of the day comes from a tier, in percent.</summary>
public sealed class StructTierProbability
{
    public eCampaignType CampaignIndex;
    public float Probability;
}
