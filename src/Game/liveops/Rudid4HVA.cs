namespace Kestrova;

/// The game's events for the maker's analytics.
public static class Rudid4HVA
{
    public static void Game_Lunch() { }
    public static void SessionStart() { }
    public static void PlayerProfile() { }
    public static void Login(LoginSource source) { }
    public static void FTUEHVA(string step) { }
    public static void FTUEHVAWithOut(string step) { }
    public static void MissionSelectStartEnd(string name, HVAMissionSelect step) { }
    public static void ResetMissionValue() { }

    public static void PlayerLevelUP(string name, RewardItem? item) { }
    public static void PlayerAchievment(string name, string id, RewardItem? item) { }
}
