namespace Kestrova;

public sealed class RudidLoadoutJsonData : CurrencyJsonData
{
    public int level;
    public string weapon_slot_0 = "", weapon_slot_1 = "", weapon_slot_2 = "", weapon_slot_3 = "", weapon_slot_4 = "";
    public string owner = "";

    public RudidLoadoutJsonData() => ModelType = RudidStaticDataMap.DRONELOADOUTUPGRADEKEY;
}
