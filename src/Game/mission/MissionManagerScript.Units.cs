namespace Kestrova;

/// The units on both sides.
public sealed partial class MissionManagerScript
{
    const float Abyss = -100;

    /// Of the player's side, but not counted as allies.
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
        return all.FindAll(unit => unit.Position.Y > Abyss);
    }

    public List<SceneObject> FindUnitsWithTagInLayer(string tag, LayerType layer) =>
        Scene.ActiveObjects.Where(o => o.Layer == (int)layer && o.Tag == tag).ToList();

    public bool isThisLastAlleySolder() => FindUnitsWithTagInLayer("Soldier", LayerType.Ally).Count < 2;
}
