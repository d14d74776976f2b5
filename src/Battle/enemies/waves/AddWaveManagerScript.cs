namespace Kestrova;

/// Brings waves into a mission that aren't in its plan: those of gifts that others have sent to the player, and those of
/// the mission's challenges.
public sealed class AddWaveManagerScript : Component
{
    /// The gifts whose waves came. They are used up with the mission.
    public string m_SabotagePk = "", m_ReinforcementPk = "";

    protected override void OnStarted()
    {
        m_SabotagePk = Open(PersistentDataManager.GetPlayerSabotageGiftItems(), tells: true);
        m_ReinforcementPk = Open(PersistentDataManager.GetPlayerReinforcementGiftItems(), tells: false);
        if (PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
            foreach (var challenge in MissionChallengeManager.Self.GetActiveAchievements(mission.pk) ?? [])
                Bring(challenge.m_Wave);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
    }

    /// The first gift that has a wave.
    static string Open(List<PlayerGiftData> gifts, bool tells)
    {
        foreach (var held in gifts)
        {
            var gift = StaticDataFinder.GetGift(held.pk);
            if (Bring(gift?.m_Wave))
                return held.pk;
            if (tells)
                Game.Current.Log.Error($"Could not find something {gift}");
        }
        return "";
    }

    static bool Bring(WaveStaticData? wave)
    {
        if (wave is not { prefabName.Length: > 0 })
            return false;
        if (Resources.Template(wave.prefabName) is { } template)
            template.New();
        else
            Game.Current.Log.Error($"There is no wave '{wave.prefabName}'.");
        return true;
    }

    void OnMissionEnd(MissionState end)
    {
        foreach (var gift in new[] { m_SabotagePk, m_ReinforcementPk })
            if (gift != "")
                PersistentDataManager.UseGift(gift, true);
        m_SabotagePk = m_ReinforcementPk = "";
    }
}
