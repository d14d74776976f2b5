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
        var hasDynamiteWinRule = GetWinConditionUnitType(UnitType.Dynamite);
        List<SceneObject> all = hasDynamiteWinRule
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

    /// <summary>Sends all units these messages, each with the same value.</summary>
    void SendToUnits(bool value, params ReadOnlySpan<string> messages)
    {
        foreach (var unit in Allies().Concat(Enemies()))
            foreach (var message in messages)
                unit.Send(message, value);
    }
}
