using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>Changes the sky, sun and colours of a place to a mission's own, by a file that says what is different. Loads no texture, despite the name.</summary>
public sealed class LoadLightmap : Component
{
    const string Folder = "Resources/SceneLightmaps/";
    const string jsonFileName = "mapconfig.txt";

    /// <summary>True: loads the light of the current mission when its scene begins.</summary>
    public bool loadOnAwake = true;

    protected override void OnCreated()
    {
        if (loadOnAwake && PersistentDataManager.playerData != null
            && PersistentDataManager.GetCurrentMissionStaticData()?.lightmap is { Length: > 0 } folderName)
            Load(folderName);
    }

    /// <summary>Changes the light by the file in a folder. What the file leaves out stays as it is.</summary>
    public static void Load(string folderName)
    {
        var drawing = Game.Current.Drawing;
        if (HVJsonHelper.Deserialize<JsonObject>(Resources.Text($"{Folder}{folderName}/{jsonFileName}")) is not { } changes
            || HVJsonHelper.Deserialize<JsonObject>(HVJsonHelper.Serialize(drawing.Atmosphere)) is not { } light)
            return;

        foreach (var (name, value) in changes)
            light[name] = value?.DeepClone();

        drawing.Atmosphere = HVJsonHelper.Deserialize<Atmosphere>(light.ToJsonString()) ?? drawing.Atmosphere;
    }
}
