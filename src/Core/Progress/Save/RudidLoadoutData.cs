namespace Kestrova;

/// <summary>The weapons on a drone in one mode.</summary>
public sealed class RudidLoadoutData
{
    public GameMode _mode = GameMode.None;
    public WeaponType[] equipedWeapons = new WeaponType[PersistentDataManager.MaxRudidLoadoutCount];
}
