namespace Kestrova;

/// <summary>
/// Brings waves into a mission that don't always come: those of gifts that others have sent to the player, and those of the
/// mission's challenges.
/// </summary>
public sealed class AddWaveManagerScript : Component
{
    /// <summary>The key of the sabotage gift whose wave came; empty without one. The gift is used up when the mission ends.</summary>
    public string m_SabotagePk = "";

    /// <summary>The key of the reinforcement gift whose wave came; empty without one. The gift is used up when the mission ends.</summary>
    public string m_ReinforcementPk = "";

    /// <summary>The spawners that the mission's plan has for a kind of gift or for a challenge, by its name.</summary>
    public readonly Dictionary<string, List<SceneObject>> PlannedSpawners = [];

    protected override void OnStarted()
    {
        m_SabotagePk = StartGiftWave(PersistentDataManager.GetPlayerSabotageGiftItems(), logsMissing: true);
        m_ReinforcementPk = StartGiftWave(PersistentDataManager.GetPlayerReinforcementGiftItems(), logsMissing: false);
        if (PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
            foreach (var challenge in MissionChallengeManager.Self.GetActiveAchievements(mission.pk) ?? [])
                TryStartWave(challenge.m_Wave, challenge.pk);

        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
    }

    /// <summary>Starts the wave of the first gift that has one, and returns that gift's key; empty without one.</summary>
    string StartGiftWave(List<PlayerGiftData> gifts, bool logsMissing)
    {
        foreach (var held in gifts)
        {
            var gift = StaticDataFinder.GetGift(held.pk);
            if (TryStartWave(gift?.m_Wave, $"{gift?.type}"))
                return held.pk;

            if (logsMissing)
                Game.Current.Log.Error($"Could not find something {gift}");
        }

        return "";
    }

    /// <summary>Starts a wave. False when nobody comes.</summary>
    bool TryStartWave(WaveStaticData? wave, string planName)
    {
        if (PlannedSpawners.TryGetValue(planName, out var waiting))
        {
            new TriggerAction { m_Action = MissionAction.SetWaveSpawnerActive, m_ReferenceList = waiting }.Run(triggerer: null);
            return true;
        }

        if (wave is not { prefabName.Length: > 0 })
            return false;

        if (Resources.Template(wave.prefabName) is not { } template)
        {
            Game.Current.Log.Error($"There is no wave '{wave.prefabName}'.");
            return false;
        }

        template.New();
        return true;
    }

    void OnMissionEnd(MissionState end)
    {
        foreach (var gift in new[] { m_SabotagePk, m_ReinforcementPk })
            if (gift != "")
                PersistentDataManager.UseGift(gift, saveImmediate: true);

        m_SabotagePk = "";
        m_ReinforcementPk = "";
    }
}
