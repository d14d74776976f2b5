namespace Kestrova;

/// <summary>A tier of the campaign, or chapter.</summary>
public enum eCampaignType { NONE, Tier_1, Tier_2, Tier_3, Tier_4, Tier_5, Tier_6, Tier_7, Tier_8, Tier_9 }
