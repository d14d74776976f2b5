namespace Kestrova;

/// Tells the platform's game service how the player is doing.
public sealed class SocialManagerScript : LastingManager<SocialManagerScript>
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
    }

    static void OnMissionEnd(MissionState endState)
    {
        if (PersistentDataManager.playerData != null)
            PersistentDataManager.SetMissionAttempts(endState);
    }

    public void UpdateAllAchievementProgress() { }
    public static void OnAchievementProgress(AnalystScript achievement) { }
}
