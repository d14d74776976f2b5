namespace Kestrova;

/// A weapon of the catalogue.
public class WeaponStaticData : IStaticJsonGameData
{
    public string pk = "";
}
