namespace Kestrova.World;

/// <summary>A weapon as it hangs below a drone: how high above its axis it is attached, and where it begins and ends along it.</summary>
sealed record CarriedWeapon(Mesh Mesh, float MountHeight, float Back, float Front)
{
    public float Middle => (Back + Front) / 2;
}
