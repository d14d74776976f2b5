namespace Kestrova;

/// <summary>The weapons that the drone carries.</summary>
public sealed partial class PlayerRudidControllerScript
{
    const int MaxWeapons = 4;

    /// <summary>Reactive armour that one gift is worth.</summary>
    const float ArmorPerGift = 50;

    /// <summary>Filled from the save unless the mission has said what to take.</summary>
    public WeaponType[] m_WeaponLoadout = [];

    /// <summary>The weapons in the order of <see cref="m_WeaponLoadout"/>. A slot whose weapon the catalogue doesn't know stays empty.</summary>
    public SceneObject?[] m_WeaponList { get; private set; } = [];
    public WeaponScript?[] m_WeaponScriptList { get; private set; } = [];

    RudidWeaponScript? m_CurrentRudidWeapon;

    /// <summary>Gifts of reactive armour on board; -1 without the booster.</summary>
    int m_GiftReactiveArmorCount = -1;

    /// <summary>Damage that reactive armour has absorbed, but for hits of exactly <see cref="ArmorPerGift"/>. At that sum a gift is used up, and it starts again.</summary>
    float reactiveSavedInBetween;

    void InitWeapons()
    {
        var drone = StaticDataFinder.GetRudid(PersistentDataManager.GetCurrentRudidPK());
        PersistentDataManager.IsAutoFlare = drone?.IsAutoFlare == true;
        PersistentDataManager.isRudidHaveCannon = false;
        PersistentDataManager.isOverhit = false;   // no weapon has overheated yet
        PersistentDataManager.CanFireWeapon = true;
        // The damage gift is worth percent, the reload gift a factor.
        var damage = UseBooster(GiftType.DamageIncreaser) / 100 ?? 1;
        var reload = UseBooster(GiftType.FasterReload) ?? 1;
        if (m_WeaponLoadout.Length == 0)
            m_WeaponLoadout = [.. SavedLoadout().Where(weapon => weapon != WeaponType.None)];

        MakeWeapons();
        foreach (var weapon in m_WeaponScriptList.OfType<WeaponScript>())
        {
            if (damage > 1)
                weapon.bonusDamage = damage;

            if (reload > 1)
                weapon.m_ReloadTime /= reload;
        }

        var cannon = Array.FindIndex(m_WeaponLoadout,
            weapon => StaticDataFinder.GetWeapon($"{weapon}")?.type == WeaponStaticData.WeaponType.Cannon);
        PersistentDataManager.isRudidHaveCannon = cannon >= 0;
        InitArmor();
        var lure = Array.IndexOf(m_WeaponLoadout, WeaponType.Cannon_Sound);
        var preferred = lure >= 0 ? lure : cannon;
        OnPlayerSelectWeapon(preferred >= 0 ? preferred : Math.Max(0, m_WeaponLoadout.Length - 1));
    }

    /// <summary>Uses up a booster that the player has chosen, and returns what it is worth. In a match all fly without boosters.</summary>
    static float? UseBooster(GiftType gift) =>
        !IsMatch && PersistentDataManager.IsBoosterEquiped(gift) && PersistentDataManager.UseGift($"{gift}", saveImmediate: true)
            ? StaticDataFinder.GetGift($"{gift}")?.amount
            : null;

    static IEnumerable<WeaponType> SavedLoadout() => Mode == GameMode.LEMode
        ? PersistentDataManager.GetCurrentPlayerRudidData()?.GetLoadOut(Mode) ?? []
        : Enumerable.Range(0, PersistentDataManager.MaxRudidLoadoutCount)
            .Select(slot => PersistentDataManager.GetWeaponInSlot(PersistentDataManager.GetCurrentRudidPK(), slot));

    void MakeWeapons()
    {
        m_WeaponList = new SceneObject?[m_WeaponLoadout.Length];
        m_WeaponScriptList = new WeaponScript?[m_WeaponLoadout.Length];
        for (var slot = 0; slot < m_WeaponLoadout.Length; slot++)
            MakeWeapon(slot);
    }

    void MakeWeapon(int slot)
    {
        var key = $"{m_WeaponLoadout[slot]}";
        if (StaticDataFinder.GetWeapon(key) is not { } record)
            return;

        if (Resources.Template(record.resourceName) is not { } template)
        {
            Game.Current.Log.Error($"There is no template '{record.resourceName}' for {key}.");
            return;
        }

        var weapon = template.New(parent: RigPoints.LowerCenter ?? Owner, configure: o =>
        {
            o.Name = record.resourceName;
            o.Get<InstigatorScript>()?.SetInstigator(Owner);
        });
        m_WeaponList[slot] = weapon;
        m_WeaponScriptList[slot] = weapon.Get<WeaponScript>();
        MessageManagerScript.PlayerWeaponActivatedEvent(slot, key, weapon);
    }

    public void OnPlayerSelectWeapon(int weaponIndex)
    {
        var weapon = m_WeaponList.ElementAtOrDefault(weaponIndex);
        if (weapon != m_WeaponController.GetWeaponRef())
        {
            m_WeaponController.OnStopFiringWeapon();
            m_WeaponController.SetWeaponRef(weapon);
            if (weapon != null)
                MessageManagerScript.PlayerSwitchWeaponEvent(weaponIndex, weapon, weapon.Get<WeaponScript>()!.WeaponPK);
        }

        EndSalvo();
        if (weapon != null)
        {
            var damageRadius = Stat(WeaponStatType.AreaOfEffect);
            unitsInArea?.SetAreaDamage(damageRadius, Stat(WeaponStatType.AreaDamage));
            StealthunitsInArea?.SetRadius(damageRadius);
        }

        m_CurrentRudidWeapon = weapon?.Get<RudidWeaponScript>();
        ResetRudidCameraZoom();

        float Stat(WeaponStatType stat) => PersistentDataManager.GetWeaponStatValue($"{m_WeaponLoadout[weaponIndex]}", stat);
    }

    public void AddWeaponToLoadOut(WeaponType weaponType, bool isLocked)
    {
        var slot = m_WeaponLoadout.Length;
        if (slot >= MaxWeapons)
            return;

        m_WeaponLoadout = [.. m_WeaponLoadout, weaponType];
        m_WeaponList = [.. m_WeaponList, null];
        m_WeaponScriptList = [.. m_WeaponScriptList, null];
        MakeWeapon(slot);
        if (isLocked)
            MessageManagerScript.PlayerWeaponLockEvent(slot, isLocked: true);
    }

    /// <summary>Replaces all weapons in the middle of a mission.</summary>
    public void EquipWeaponLoadout(List<WeaponType> weaponLoadout)
    {
        MessageManagerScript.PlayerWeaponLoadoutResetEvent();
        foreach (var weapon in m_WeaponList)
            weapon?.Destroy();

        m_WeaponLoadout = [.. weaponLoadout];
        MakeWeapons();
        OnPlayerSelectWeapon(Math.Max(0, m_WeaponLoadout.Length - 1));
    }

    /// <summary>Sets the weapons for a lesson, unless the mission itself has named some.</summary>
    public void SetWeaponLoadout(WeaponType[] weaponLoadout)
    {
        if (m_WeaponLoadout.Length == 0)
            m_WeaponLoadout = [.. weaponLoadout];
    }

    void InitArmor()
    {
        if (!PersistentDataManager.IsBoosterEquiped(GiftType.ReactiveArmor))
            return;

        m_GiftReactiveArmorCount = IsMatch ? 0 : PersistentDataManager.GetNumGifts($"{GiftType.ReactiveArmor}");
        if (m_GiftReactiveArmorCount > 0 && StaticDataFinder.GetGift($"{GiftType.ReactiveArmor}") is { } gift)
            m_Health?.SetReactiveArmor(m_GiftReactiveArmorCount * gift.amount);
    }

    /// <summary>Uses up a gift when a hit takes all the armour that it gave, or when other hits have added up to that.</summary>
    void UseArmor(float absorbed)
    {
        if (absorbed != ArmorPerGift)
        {
            reactiveSavedInBetween += absorbed;
            if (reactiveSavedInBetween < ArmorPerGift)
                return;

            reactiveSavedInBetween = 0;
        }

        if (m_GiftReactiveArmorCount > 0 && PersistentDataManager.UseGift($"{GiftType.ReactiveArmor}", saveImmediate: false))
            m_GiftReactiveArmorCount--;
    }
}
