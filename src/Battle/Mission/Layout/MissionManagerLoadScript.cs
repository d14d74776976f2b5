using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Builds a mission from a layout file in place of what stands in its scene. It sits beside the mission's manager.</summary>
public sealed partial class MissionManagerLoadScript : Component
{
    sealed class Choice
    {
        public string Name = "";
    }

    static readonly PerGame<Choice> choice = new();

    /// <summary>The name of the layout that the next scene takes; none leaves a scene as it is.</summary>
    public static string MissionData { get => choice.Value.Name; set => choice.Value.Name = value; }

    protected override void OnCreated()
    {
        if (PersistentDataManager.playerData != null && MissionData != "")
            LoadMission(MissionData);
    }

    public void LoadMission(string mission)
    {
        Game.Current.Log.Warn($"LoadMission({mission})");
        if (Resources.Text("Missions/" + mission) is not { } text)
            return;

        try
        {
            using var layout = JsonDocument.Parse(text);
            Load(layout.RootElement);
        }
        catch (JsonException error)
        {
            Game.Current.Log.Error($"The layout of {mission} can't be read: {error.Message}");
        }
    }

    /// <summary>Builds the mission. If the file has a fault, what is built before it stays.</summary>
    public void Load(JsonElement data)
    {
        if (data.ValueKind != JsonValueKind.Object || Get<MissionManagerScript>() is not { } manager)
            return;

        Clear();
        try
        {
            LoadSetup(manager.setupCivilian, Section("CIV"));
            LoadSetup(manager.setupAlly, Section("ALL"));
            LoadSetup(manager.setupEnemy, Section("ENE"));
            LoadPlayer(manager, Section("PL"));
            LoadMissionManager(manager, Section("MM"));
        }
        catch (Exception fault) when (fault is InvalidDataException or InvalidOperationException)
        {
            Game.Current.Log.Error($"The layout ends half-way: {fault.Message}");
            return;
        }
        finally
        {
            manager.UpdateObjectives();
        }

        Scene.Get<GameManagerScript>()?.Init();

        JsonElement? Section(string key) =>
            data.TryGetProperty(key, out var section) && section.ValueKind == JsonValueKind.Object ? section : null;
    }

    public void Clear()
    {
        if (Get<MissionManagerScript>() is not { } manager)
            return;

        DestroyChildren(manager.indicators);
        DestroyChildren(manager.gifts);
        DestroyChildren(manager.killTriggers);
        manager.missionIndicator = null;
        manager.excludeAllyUnits = [];
        manager.m_WinRules = [];
        manager.m_LossRules = [];
        ClearSetup(manager.setupCivilian);
        ClearSetup(manager.setupAlly);
        ClearSetup(manager.setupEnemy);
    }

    public void ClearSetup(MissionManagerInitGroup group)
    {
        foreach (var holder in group.Holders)
            DestroyChildren(holder);
    }

    /// <summary>Destroys the objects at once: what is built next must not find them by their names.</summary>
    static void DestroyChildren(SceneObject? holder)
    {
        foreach (var thing in holder?.Children.ToArray() ?? [])
            thing.DestroyNow();
    }
}
