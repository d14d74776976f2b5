using Brevix;

namespace Kestrova;

/// What a player must have reached, and must own, to enter a live event. The event is flown with it. What a later version of the event
/// leaves out stays as it was.
public sealed class EligibilityData
{
    /// What costs nothing can't be bought.
    const int MostDiscount = 99;

    const int MostWeapons = 3;

    public int playerRank { get; private set; }
    public RudidType RudidName { get; private set; } = RudidType.None;

    /// None when any will do.
    public List<WeaponType>? Weaponname { get; private set; }

    /// On the drone and the weapons that he lacks, in per cent.
    public int CurrencyDiscount { get; private set; }

    /// Nothing but these weapons.
    public bool IsForceSelection { get; private set; }

    public void CopyFrom(JsonMap data)
    {
        (playerRank, CurrencyDiscount) = (data.Whole("playerRank", playerRank), Math.Clamp(data.Whole("DISCOUNT", CurrencyDiscount), 0, MostDiscount));
        if (data.Has("rudid"))
            RudidName = Utility.ParseEnum(RudidType.None, data.Said("rudid").Trim());
        if (data.Has("weapon"))
            Weaponname = ReadWeapons(data.Said("weapon"));
        if (data.Has("isForce"))
            IsForceSelection = data.Said("isForce").Equals("true", StringComparison.OrdinalIgnoreCase);
    }

    static List<WeaponType> ReadWeapons(string text)
    {
        var weapons = text.Split('|').Select(name => Utility.ParseEnum(WeaponType.None, name.Trim())).Where(weapon => weapon != WeaponType.None).ToList();
        if (weapons.Count > MostWeapons)
            weapons.RemoveAt(MostWeapons);
        return weapons;
    }

    public RudidStaticData? Drone => RudidName == RudidType.None ? null : StaticDataFinder.GetRudid($"{RudidName}");
    public IEnumerable<WeaponStaticData> Weapons => (Weaponname ?? []).Select(weapon => StaticDataFinder.GetWeapon($"{weapon}")).OfType<WeaponStaticData>();

    public bool HasDrone => RudidName == RudidType.None || PersistentDataManager.isRudidUnlocked($"{RudidName}");
    public bool HasWeapons => (Weaponname ?? []).TrueForAll(weapon => PersistentDataManager.IsWeaponUnlocked($"{weapon}"));

    /// The drone that the event is flown with: its own, or that of the campaign.
    public RudidStaticData? Flown =>
        Drone ?? StaticDataFinder.GetRudid(PersistentDataManager.playerData?.GetModeSpecificData(GameMode.StoryMode).selectedRudid?.pk ?? "");

    /// False where nothing would be left on it.
    public bool CanCarry => !IsForceSelection || Weaponname is null
        || PersistentDataManager.HasRudidSlot(Flown, ESlotType.Any)
        || Weapons.Any(weapon => PersistentDataManager.HasRudidSlot(Flown, weapon.weaponSlotType));

    public bool HasRank => PersistentDataManager.GetPlayerLevel() >= playerRank;
    public bool IsEligible => HasRank && HasDrone && HasWeapons;
}
