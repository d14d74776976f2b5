namespace Kestrova;

/// <summary>Nothing in the game uses this. Loads scenes that belong to the one it stands in.</summary>
public sealed class SceneLoaderScript : Component
{
    public string[] m_AdditiveSceneList = [];

    protected override void OnCreated()
    {
        foreach (var scene in m_AdditiveSceneList)
            Scene.Add(scene);
    }
}
