namespace Kestrova;

/// <summary>Nothing in the game uses this. Where a player may watch an ad for a reward.</summary>
public enum HVAWatchAddLocation
{
    None = 500, Store_Watch, Rudid_repair, HUD_FREE_REWARD, BONUS_GIFT, Rudid_Repair_Quarterly, Rudid_Full_Repair,
    Rudid_Instant_Repair,
}
