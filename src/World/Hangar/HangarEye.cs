namespace Kestrova.World;

/// Looks at a whole drone, or closely at a weapon.
sealed class HangarEye : Component
{
    /// Behind a drone stands the open door, behind a weapon a dark wall.
    static readonly Vector3 atDrones = new(4.4f, 2.7f, 12.4f), atWeapons = new(9.6f, 2.2f, 3.4f);

    /// Of the picture's height, for a weapon's length.
    const float WidthOfWeapon = 1.55f;

    public Camera Camera = null!;

    protected override void OnCreated()
    {
        Listen(RudidWeaponManager.OnSetUnitEvent, (type, name) => LookAt(type == ModelType.Weapon ? name : null));
        LookAt(null);
    }

    /// Weapons of any length fill the picture alike.
    void LookAt(string? weapon)
    {
        var length = weapon is null ? 0
            : GearMeshes.Weapons.GetValueOrDefault(weapon) is { } shown ? shown.Front - shown.Back : 2;
        Owner.LocalPosition = weapon is null ? atDrones : atWeapons;
        Owner.LookAt(new(0, weapon is null ? 1.2f : Exhibits.EyeLevel - .05f, 0));
        Camera.FieldOfView = weapon is null ? 44 : Degrees(length * WidthOfWeapon / Owner.LocalPosition.Length());
    }

    static float Degrees(float radians) => radians * 180 / MathF.PI;
}
