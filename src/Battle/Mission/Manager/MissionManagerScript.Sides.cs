namespace Kestrova;

/// <summary>A unit's side is read from the layer of its object.</summary>
public sealed partial class MissionManagerScript
{
    static bool IsOn(SceneObject? unit, LayerType side) => unit.NullIfDestroyed()?.Layer == (int)side;

    public static bool IsRudid(SceneObject? unit) => IsOn(unit, LayerType.Zuvez);
    public static bool IsAlly(SceneObject? unit) => IsOn(unit, LayerType.Ally);
    public static bool IsEnemy(SceneObject? unit) => IsOn(unit, LayerType.Enemy) || IsZombie(unit);
    public static bool IsZombie(SceneObject? unit) => IsOn(unit, LayerType.Zombie);
    public static bool IsBuilding(SceneObject? unit) => IsOn(unit, LayerType.Building);
}
