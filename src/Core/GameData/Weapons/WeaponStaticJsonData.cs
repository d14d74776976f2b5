namespace Kestrova;

public sealed class WeaponStaticJsonData : CurrencyJsonData
{
    public string HVAID = "";

    /// <summary>The stat whose level decides which explosion is shown.</summary>
    public string explosion_prefab_stat = "";
    public string sprite_name = "";
    public string resource_name = "";
    public string type = "";
    public string PuchaseCategory = "";
    public string GameMode = "";
    public int strength_vs_infantry;
    public int strength_vs_tanks;
    public int strength_vs_vehicles;

    /// <summary>A factor on the damage that screens show. Shots don't use it.</summary>
    public int BonusDamage;

    public int minTier;
    public int maxTier;
    public float noisevalue;
    public string[]? attributes;

    public WeaponStaticJsonData() => ModelType = RudidStaticDataMap.WEAPONKEY;
}
