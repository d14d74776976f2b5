namespace Kestrova;

/// <summary>What analytics count, by name.</summary>
public enum AnalyticEvents
{
    Default, FTUE, Orientation, Select_Mission, Objective, Challenges, Skipping_Challenges, Hangar, Unlock_Rudid,
    Rudid_Stats, Upgrade_Rudid, Unlock_Weapon, Purchase_Complete, Mission_Start, Mission_Enh_Used, Mission_Complete_1,
    Mission_Complete_2, Mission_Victory, Mission_Failed, Mission_Skip_Challenge, Mission_Unlocked, LevelUp,
    Insufficient_Funds, Upgrade_Weapon, Buy_Enhancement, Store, Free_CashCoin, Achievement_Unlock, OnlineBackup,
    BeginCampaign, FTUE2, Store_Explore, Store_Explore_Pack, Store_Entry_Point, Share_button_click,
    Video_button_click = 36, Live_Event_Start, Live_Event_Mission_Start, Live_Event_Mission_Complete,
    Live_Event_Mission_Victory, Live_Event_Mission_Failed, Live_Event_Mission_Unlocked, Live_Event_End, Reward_Claim,

    /// <summary>Ad monetization.</summary>
    Admonitization,

    Subscription_Daily_Reward,
}
