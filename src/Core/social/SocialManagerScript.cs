namespace Kestrova;

/// Notes how each mission has ended.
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

    /// There is no platform here that keeps achievements: the profile lists them.
    public static void OnAchievementProgress(AnalystScript achievement) { }
}
