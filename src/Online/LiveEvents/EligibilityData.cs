using Brevix;

namespace Kestrova;

/// <summary>
/// The rank, drone and weapons that a player needs to enter a live event. The event is flown with that drone and those weapons. Settings that an
/// update leaves out stay as they were.
/// </summary>
public sealed class EligibilityData
{
    /// <summary>Never 100 per cent, since something free can't be bought.</summary>
    const int MaxDiscount = 99;

    const int MaxWeapons = 3;

    /// <summary>The lowest rank that the event admits; 0 admits all.</summary>
    public int playerRank { get; private set; }
    public RudidType RudidName { get; private set; } = RudidType.None;

    /// <summary>All weapons that the event asks for; null when any will do.</summary>
    public List<WeaponType>? Weaponname { get; private set; }

    /// <summary>The discount in per cent on a drone and weapons that the player lacks.</summary>
    public int CurrencyDiscount { get; private set; }

    /// <summary>True if the event forbids all weapons but those in <see cref="Weaponname"/>.</summary>
    public bool IsForceSelection { get; private set; }

    public void CopyFrom(JsonMap data)
    {
        playerRank = data.GetInt("playerRank", playerRank);
        CurrencyDiscount = Math.Clamp(data.GetInt("DISCOUNT", CurrencyDiscount), 0, MaxDiscount);
        if (data.HasValue("rudid"))
            RudidName = Utility.ParseEnum(RudidType.None, data.GetText("rudid").Trim());

        if (data.HasValue("weapon"))
            Weaponname = ReadWeapons(data.GetText("weapon"));

        if (data.HasValue("isForce"))
            IsForceSelection = data.GetText("isForce").Equals("true", StringComparison.OrdinalIgnoreCase);
    }

    static List<WeaponType> ReadWeapons(string text)
    {
        var weapons = text.Split('|').Select(name => Utility.ParseEnum(WeaponType.None, name.Trim())).Where(weapon => weapon != WeaponType.None).ToList();
        if (weapons.Count > MaxWeapons)
            weapons.RemoveAt(MaxWeapons);   // only the fourth: five names keep four

        return weapons;
    }

    public RudidStaticData? Drone => RudidName == RudidType.None ? null : StaticDataFinder.GetRudid($"{RudidName}");
    public IEnumerable<WeaponStaticData> Weapons => (Weaponname ?? []).Select(weapon => StaticDataFinder.GetWeapon($"{weapon}")).OfType<WeaponStaticData>();

    public bool PlayerOwnsDrone => RudidName == RudidType.None || PersistentDataManager.isRudidUnlocked($"{RudidName}");
    public bool PlayerOwnsWeapons => (Weaponname ?? []).TrueForAll(weapon => PersistentDataManager.IsWeaponUnlocked($"{weapon}"));

    /// <summary>The drone that the event is flown with: the one that it prescribes, or else the campaign's.</summary>
    public RudidStaticData? FlownDrone =>
        Drone ?? StaticDataFinder.GetRudid(PersistentDataManager.playerData?.GetModeSpecificData(GameMode.StoryMode).selectedRudid?.pk ?? "");

    /// <summary>False if the drone has no slot for any of the prescribed weapons.</summary>
    public bool CanCarry => !IsForceSelection || Weaponname is null
        || PersistentDataManager.HasRudidSlot(FlownDrone, ESlotType.Any)
        || Weapons.Any(weapon => PersistentDataManager.HasRudidSlot(FlownDrone, weapon.weaponSlotType));

    public bool PlayerHasRank => PersistentDataManager.GetPlayerLevel() >= playerRank;
    public bool IsEligible => PlayerHasRank && PlayerOwnsDrone && PlayerOwnsWeapons;
}
