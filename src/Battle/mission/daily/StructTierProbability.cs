namespace Kestrova;

/// How likely a mission of the day comes from a tier, in percent.
public sealed class StructTierProbability
{
    public eCampaignType CampaignIndex;
    public float Probability;
}
