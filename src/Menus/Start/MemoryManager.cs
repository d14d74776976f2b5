namespace Kestrova;

/// <summary>Frees what the last scene has left in memory, while the next one loads.</summary>
public sealed class MemoryManager : Component
{
    const string AtlasPrefix = "SpriteAtlasTexture-";

    /// <summary>Parts of the names of pictures that only the menu needs, or only an online match.</summary>
    static readonly string[] menuNameParts =
        ["PVP", "LiveEvent", "MenuBG", "HomeMenu", "Home", "HOME", "Button", "PVP_HOME", "moregame", "LockExplode"];
    static readonly string[] matchNameParts = ["ingamePVP"];

    public Steps removeUIUnusedAssets()
    {
        var toMission = Prefs.GetText(LoadingScene.NextPlaceKey) != "" || Prefs.GetText(LoadingScene.NextSceneKey) == "scene_tutorial_advanced";
        var parts = toMission ? menuNameParts : matchNameParts;
        foreach (var picture in Resources.Pictures.Where(p => parts.Any(part => p.Name.Contains(AtlasPrefix + part))).ToArray())
            Resources.Unload(picture);

        yield return EndOfFrame;
    }

    public Steps removeUnusedAssets()
    {
        Resources.UnloadUnused();
        GC.Collect();
        yield return EndOfFrame;
    }
}
