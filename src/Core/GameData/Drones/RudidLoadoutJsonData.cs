namespace Kestrova;

public sealed class RudidLoadoutJsonData : CurrencyJsonData
{
    public int level;
    public string weapon_slot_0 = "";
    public string weapon_slot_1 = "";
    public string weapon_slot_2 = "";
    public string weapon_slot_3 = "";
    public string weapon_slot_4 = "";
    public string owner = "";

    public RudidLoadoutJsonData() => ModelType = RudidStaticDataMap.DRONELOADOUTUPGRADEKEY;
}
