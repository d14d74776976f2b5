namespace Kestrova;

/// <summary>How many missions a tier of a campaign has.</summary>
public readonly record struct structTierWiseMissionCount(eCampaignType m_TierNumber, int m_missionCount);
