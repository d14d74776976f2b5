namespace Kestrova;

/// <summary>Sees to it that the managers that a scene needs are there, each once.</summary>
public sealed class GameManagerScript : Component
{
    /// <summary>Raised once the scene's managers exist. It has nothing to do with sound, and nothing subscribes.</summary>
    public static readonly Signal MissionAmbientSound = new();

    public Template[] m_TemplateList = [];

    protected override void OnCreated() => Init();

    public void Init()
    {
        foreach (var template in m_TemplateList)
            if (Scene.Find(o => o.Name == template.Name) is null)
                template.New();

        MissionAmbientSound.Raise();
        StaticAchievementManager.Initialize();
    }

    protected override void OnStarted() => Screen.KeepAwake(false);
}
