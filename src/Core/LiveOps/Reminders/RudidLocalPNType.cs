namespace Kestrova;

/// <summary>The reasons for reminders, which call the player back while the game is closed. Data files use the names.</summary>
public enum RudidLocalPNType
{
    GENERIC_PN = 1, INCOMPLETE_MISSION_PN, COMPLETED_MISSION_PN, DAILY_REWARD_PN, DAILY_MISSION_PN,
    STARTER_PACK_HALF_TIME_PN, STARTER_PACK_LAST_DAY_PN, HEALTH_FULL, PVP_INACTIVE, PVP_UNLOCK, PVP_WIN_001,
}
