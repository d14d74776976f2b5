namespace Kestrova;

/// <summary>The units on both sides.</summary>
public sealed partial class MissionManagerScript
{
    const float AbyssHeight = -100;

    /// <summary>Units of the player's side that aren't counted as allies.</summary>
    public List<SceneObject> excludeAllyUnits = [];

    public List<SceneObject> Allies() =>
    [
        .. from tag in new[] { "Vehicle", "Soldier", "civilian" }
           from unit in FindUnitsWithTagInLayer(tag, LayerType.Ally)
           where !excludeAllyUnits.Contains(unit)
           select unit,
    ];

    public List<SceneObject> Enemies()
    {
        List<SceneObject> all = GetWinConditionUnitType(UnitType.Dynamite)
            ? FindUnitsWithTagInLayer("Dynamite", LayerType.Enemy)
            : [.. FindUnitsWithTagInLayer("Vehicle", LayerType.Enemy), .. FindUnitsWithTagInLayer("Soldier", LayerType.Enemy),
                .. FindUnitsWithTagInLayer("Soldier", LayerType.Zombie)];
        return all.FindAll(unit => unit.Position.Y > AbyssHeight);
    }

    public List<SceneObject> FindUnitsWithTagInLayer(string tag, LayerType layer) =>
        Scene.FindAllByTag(tag).FindAll(unit => unit.Layer == (int)layer);

    /// <summary>The dead of the player's side stay in the scene.</summary>
    static bool IsLiving(SceneObject unit) => unit.Get<HealthScript>() is not { m_Dead: true };

    public bool isThisLastAlleySolder() => FindUnitsWithTagInLayer("Soldier", LayerType.Ally).Count < 2;

    /// <summary>Sends a message to all units, and then a second one if there is one.</summary>
    void SendToUnits(string message, bool value, string? second = null)
    {
        foreach (var unit in Allies().Concat(Enemies()))
        {
            unit.Send(message, value);
            if (second != null)
                unit.Send(second, value);
        }
    }
}
