namespace Kestrova;

/// <summary>Something that a trigger does to objects of the scene, or to the unit that set it off.</summary>
public sealed class TriggerAction
{
    const float MessageTime = 6;

    public MissionAction m_Action;

    /// <summary>The name of a layer or a message, or the key of a text.</summary>
    public string m_Parameter = "";

    public SceneObject? m_Reference;
    public List<SceneObject> m_ReferenceList = [];

    /// <summary>Seconds until the action. A <see cref="MissionTriggerScript"/> ignores them.</summary>
    public float m_Delay;

    /// <summary>The objects that the action names, else <paramref name="orElse"/>. Nothing takes the place of targets that are gone.</summary>
    List<SceneObject> GetTargets(SceneObject? orElse)
    {
        List<SceneObject?> namedObjects = m_Reference is null && m_ReferenceList.Count == 0 ? [orElse] : [m_Reference, .. m_ReferenceList];
        return [.. namedObjects.Select(target => target.NullIfDestroyed()).OfType<SceneObject>()];
    }

    /// <summary>Stops the units that this action will release, until it runs. Call it before play begins.</summary>
    public void StopUnitsUntilRun()
    {
        if (m_Action == MissionAction.SetTraversalMode)
            GetTargets(null).ForEach(unit => unit.GetOrAdd<StructAgentData>().StopUnit());
    }

    public void Run(SceneObject? triggerer)
    {
        switch (m_Action)
        {
            case MissionAction.SetActive:
                GetTargets(null).ForEach(target => SetActive(target, true));
                break;
            case MissionAction.SetInactive or MissionAction.SetInactiveDelay:
                GetTargets(triggerer).ForEach(target => SetActive(target, false));
                break;
            case MissionAction.SetWaveSpawnerActive:
                GetTargets(null).ForEach(StartSpawner);
                break;
            case MissionAction.SetLayer:
                SetLayer(GetTargets(triggerer));
                break;
            case MissionAction.SendMessage:
                GetTargets(triggerer).ForEach(target => target.SendBelow(m_Parameter));
                break;
            case MissionAction.ShowHUDMessage:
                MessageManagerScript.HUDMessageEvent([GetMessageText(m_Parameter)], MessageTime, repeat: false, repeatDelay: 0);
                break;
            case MissionAction.Destroy:
                GetTargets(triggerer).ForEach(Destroy);
                break;
            case MissionAction.SetTraversalMode:
                GetTargets(null).ForEach(unit => unit.Get<StructAgentData>()?.ReleaseUnit());
                break;
        }
    }

    void SetLayer(List<SceneObject> targets)
    {
        var layer = Layers.IndexOf(m_Parameter);
        if (layer >= 0)
            targets.ForEach(target => target.Layer = layer);
    }

    /// <summary>"{0}" in a text is how many of the player's side are alive.</summary>
    static string GetMessageText(string key)
    {
        var words = LocalizationPlatform.GetTranslatedText(key, key);
        return words.Contains("{0}")
            ? words.Fill(Utility.FormatAmount((int)StatManagerScript.GetStat("AllSoldierAlliesRemaining")))
            : key;
    }

    static void SetActive(SceneObject target, bool isActive)
    {
        if (target.Active == isActive)
            return;

        if (!isActive)
            target.Send("OnSetActive", false);

        target.Active = isActive;
        if (isActive)
            target.Send("OnSetActive", true);
    }

    static void StartSpawner(SceneObject target)
    {
        if (target.Get<WaveSpawnerScript>() is { } older)
            older.m_Active = true;
        else if (target.Get<AgentWaveSpawner>() is { } spawner)
            spawner.m_Active = true;
        else
            return;

        target.Active = true;
        target.Send("OnReset");
    }

    static void Destroy(SceneObject target)
    {
        if (target.Get<HealthScript>() != null)
            target.Send("OnSuicideTrigger");
        else
            SetActive(target, false);
    }
}
