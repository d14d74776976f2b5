namespace Kestrova;

/// <summary>Something that a trigger does to objects of the scene, or to the unit that set it off.</summary>
public sealed class TriggerAction
{
    const float MessageTime = 6;
    const float MessagePause = 5;

    public MissionAction m_Action;

    /// <summary>The name of a layer or a message, or the key of a text.</summary>
    public string m_Parameter = "";

    public SceneObject? m_Reference;
    public List<SceneObject> m_ReferenceList = [];

    /// <summary>Seconds until the action. Triggers with a volume ignore them.</summary>
    public float m_Delay;

    /// <summary>The objects that the action names, else <paramref name="orElse"/>. Nothing takes the place of targets that are gone.</summary>
    List<SceneObject> Targets(SceneObject? orElse)
    {
        List<SceneObject?> namedObjects = m_Reference is null && m_ReferenceList.Count == 0 ? [orElse] : [m_Reference, .. m_ReferenceList];
        return [.. namedObjects.Select(target => target.Live()).OfType<SceneObject>()];
    }

    /// <summary>Stops the units that this action will release, until it runs. Call it before play begins.</summary>
    public void Hold()
    {
        if (m_Action == MissionAction.SetTraversalMode)
            Targets(null).ForEach(unit => unit.GetOrAdd<StructAgentData>().Hold());
    }

    public void Run(SceneObject? triggerer)
    {
        switch (m_Action)
        {
            case MissionAction.SetActive:
                Targets(null).ForEach(target => Switch(target, true));
                break;
            case MissionAction.SetInactive or MissionAction.SetInactiveDelay:
                Targets(triggerer).ForEach(target => Switch(target, false));
                break;
            case MissionAction.SetWaveSpawnerActive:
                Targets(null).ForEach(StartSpawner);
                break;
            case MissionAction.SetLayer when Layers.Number(m_Parameter) is >= 0 and var layer:
                Targets(triggerer).ForEach(target => target.Layer = layer);
                break;
            case MissionAction.SendMessage:
                Targets(triggerer).ForEach(target => target.SendBelow(m_Parameter));
                break;
            case MissionAction.ShowHUDMessage:
                MessageManagerScript.HUDMessageEvent([Words(m_Parameter)], MessageTime, false, MessagePause);
                break;
            case MissionAction.Destroy:
                Targets(triggerer).ForEach(Destroy);
                break;
            case MissionAction.SetTraversalMode:
                Targets(null).ForEach(unit => unit.Get<StructAgentData>()?.LetGo());
                break;
        }
    }

    /// <summary>"{0}" in a text is how many of the player's side are alive.</summary>
    static string Words(string key)
    {
        var words = LocalizationPlatform.GetTranslatedText(key, key);
        return words.Contains("{0}")
            ? words.Fill(Utility.Amount((int)StatManagerScript.GetStat("AllSoldierAlliesRemaining")))
            : key;
    }

    static void Switch(SceneObject target, bool isActive)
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
            Switch(target, false);
    }
}
