namespace Kestrova;

/// <summary>Nothing in the game uses this. Where currencies come from and go to, besides shop and hangar.</summary>
public enum HVAOther
{
    None = 8000, Watch_Ads, Mission_Complete, Daily_Rewards, Cross_promo, Live_Event, InBox, TAPJOY, StoryMode, LEMode,
    Rudid_Health_Repair, DailyMissionMode, ZombieMode, DailyChallenge, PVPMode, OTO,
}
