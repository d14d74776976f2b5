namespace Kestrova;

public sealed class RudidLoadoutJsonData : CurrencyJsonData
{
    public int level;

    /// <summary>The kind of weapon that the first slot takes at this level, or Locked: the name of an <see cref="ESlotType"/>, not of a weapon.</summary>
    public string weapon_slot_0 = "";
    public string weapon_slot_1 = "";
    public string weapon_slot_2 = "";
    public string weapon_slot_3 = "";
    public string weapon_slot_4 = "";

    /// <summary>The key of the drone.</summary>
    public string owner = "";

    public RudidLoadoutJsonData() => ModelType = RudidStaticDataMap.DRONELOADOUTUPGRADEKEY;
}
