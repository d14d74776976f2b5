namespace Kestrova;

/// A weapon of the catalogue.
public class WeaponStaticData : IStaticJsonGameData
{
    /// The class of a weapon; slots take one class.
    public enum WeaponType { None, Cannon, Rocket, Missile, Bomb, Special, Count }

    public string pk = "";
}
