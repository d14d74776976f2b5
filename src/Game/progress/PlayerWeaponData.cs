namespace Kestrova;

/// A weapon that the player owns.
public sealed class PlayerWeaponData
{
    public string pk = "";
}
