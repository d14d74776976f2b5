namespace Kestrova;

/// <summary>Notes how each mission has ended.</summary>
public sealed class SocialManagerScript : LastingManager<SocialManagerScript>
{
    const float CompletionThreshold = 99;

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

    /// <summary>
    /// Reports progress to the platform, if it keeps a list of achievements. The platform knows only achievements with an id there; the profile
    /// lists them all.
    /// </summary>
    public static void OnAchievementProgress(AnalystScript achievement)
    {
        var services = GlobalAccessor.Self.gameAchievementServices;
        if (services is null || PluginKeyMaster.Instance.ISAMAZONBUILD)
            return;

        var id = StaticDataFinder.GetAchievementFromPK(achievement.m_AchievementPK)?.googlePlayId;
        if (string.IsNullOrEmpty(id))
            return;

        var share = achievement.GetActualProgressAsPercent();
        var percent = share * 100;
        if (percent > 0)
            services.SubmitAchievementProgress(id, percent > CompletionThreshold ? 100 : (int)percent);
    }
}
