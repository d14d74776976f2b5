namespace Kestrova;

/// <summary>Tells what a unit, a building, a weapon or a shot is.</summary>
public sealed partial class TypeInfoScript : Component
{
    /// <summary>A note for the template's author. Nothing reads it.</summary>
    public string m_Label = "";

    public UnitType m_UnitType;
    public UniqueUnitType m_UniqueUnitType;
    public WeaponGroup m_WeaponGroup;
    public WeaponType m_WeaponType;

    public static bool IsVehicle(UnitType type) => (type & UnitType.AnyVehicle) != 0;
    public static bool IsInfantry(UnitType type) => (type & UnitType.AnyInfantry) != 0;
    public static bool IsStaticTarget(UnitType type) => (type & UnitType.AnyStaticTarget) != 0;

    /// <summary>Whether the type or the mask of types called <paramref name="name"/> includes the tagged object.</summary>
    public static bool CompareType(TypeInfoScript tag, string? name) =>
        name is not (null or "" or "null") && Enum.TryParse(name, out UnitType meant) && (tag.m_UnitType & ~meant) == 0;

    public static UnitType UnitTypeOf(SceneObject? o) => o?.Get<TypeInfoScript>()?.m_UnitType ?? UnitType.None;
    public static WeaponType WeaponTypeOf(SceneObject? o) => o?.Get<TypeInfoScript>()?.m_WeaponType ?? WeaponType.None;

    public static string UnitNameOf(SceneObject? o) =>
        o?.Get<TypeInfoScript>() is { } tag && m_UnitNameDict.TryGetValue(tag.m_UnitType, out var name) ? name : "unknown";

    /// <summary>The path of the weapon's template; empty for a weapon that the catalogue doesn't know.</summary>
    public static string GetWeaponResourceName(WeaponType type) => StaticDataFinder.GetWeapon($"{type}")?.resourceName ?? "";

    public override string ToString() => $"{Owner.Name} ({nameof(TypeInfoScript)}) {m_UnitType}";
}
