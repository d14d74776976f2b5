namespace Kestrova;

public sealed class WeaponStaticJsonData : CurrencyJsonData
{
    public string HVAID = "", explosion_prefab_stat = "", sprite_name = "", resource_name = "", type = "",
        PuchaseCategory = "", GameMode = "";
    public int strength_vs_infantry, strength_vs_tanks, strength_vs_vehicles, BonusDamage, minTier, maxTier;
    public float noisevalue;
    public string[]? attributes;

    public WeaponStaticJsonData() => ModelType = RudidStaticDataMap.WEAPONKEY;
}
