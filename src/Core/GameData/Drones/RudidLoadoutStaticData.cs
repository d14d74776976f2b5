/*
 * Turns a loadout row into the slot types of one drone level, then hands itself to the drone that
 * owns it. SetUpJsonData must run before ConnectToRelation, which finds the drone by the owner
 * key.
 */
namespace Kestrova;

/// <summary>What a drone's slots take at one level of its loadout.</summary>
public sealed class RudidLoadoutStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    ESlotType[] slots = [];

    /// <summary>The key of the drone.</summary>
    public string owner = "";

    public int level;

    /// <summary>The cost of reaching this level.</summary>
    public PurchaseCost price = new();

    protected override string RecordIdPrefix => "droneloadout_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (RudidLoadoutJsonData)data;
        pk = row.pk;
        owner = row.owner;
        level = row.level;
        price = row.SetCurrency();
        // The position in this array is the slot number that GetSlotType takes, so the order must
        // stay.
        slots = Array.ConvertAll(
            [row.weapon_slot_0, row.weapon_slot_1, row.weapon_slot_2, row.weapon_slot_3, row.weapon_slot_4],
            RudidGameData.ParseEnum<ESlotType>);
    }

    public void ConnectToRelation() => StaticDataFinder.GetRudid(owner)?.AddLoadoutLevel(this);

    /// <summary>
    /// An index outside the array gives NotAvailable, the enum's zero value, instead of an
    /// exception.
    /// </summary>
    public ESlotType GetSlotType(int index) => slots.ElementAtOrDefault(index);
    public bool HasSlot(ESlotType slotType) => slots.Contains(slotType);

    public static string ConvertSlotTypeToLocalizedKey(ESlotType slotType) => $"Label_{slotType}";
}
