using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads and writes what a mission that teaches gives the drone.</summary>
public static class PlayerRudidTutorialData
{
    public static JsonArray Pack(PlayerRudidTutorialScript lesson) =>
    [
        new JsonArray([.. lesson.m_InitialTutorialLoadout.Select(weapon => (JsonNode)$"{weapon}")]),
        new JsonArray([.. lesson.tutorialPOIs.Select(point => (JsonNode)(point?.Name ?? ""))]),
    ];

    /// <summary>Without both lists the drone has no such lesson. The places are known by their names below their holder.</summary>
    public static void Load(SceneObject drone, JsonElement[]? data, SceneObject? anchor, SceneObject? places)
    {
        drone.Get<PlayerRudidTutorialScript>()?.Destroy();
        if (data is not [var weapons, var names, ..])
            return;

        drone.Add<PlayerRudidTutorialScript>(lesson =>
        {
            lesson.playerRudidAnchor = anchor;
            lesson.m_InitialTutorialLoadout =
                [.. weapons.GetItems()?.Select(weapon => Utility.ParseEnum(WeaponType.None, weapon.AsText())) ?? []];
            lesson.tutorialPOIs = places is null ? [] : [.. names.GetItems()?.Select(name => places.FindPart(name.AsText())) ?? []];
        });
    }
}
