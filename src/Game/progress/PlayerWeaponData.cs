namespace Kestrova;

/// A weapon that the player owns.
public sealed class PlayerWeaponData : BasePlayerData
{
    public int upgradeLevel;
    public bool IsMaxOut;
}
