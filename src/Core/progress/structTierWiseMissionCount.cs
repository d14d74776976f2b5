namespace Kestrova;

/// How many missions a tier of a campaign has.
public readonly record struct structTierWiseMissionCount(eCampaignType m_TierNumber, int m_missionCount);
