namespace Kestrova;

/// <summary>The weapons on the drone, slot by slot. Modes that are flown alike share them.</summary>
public sealed partial class PlayerRudidData
{
    RudidLoadoutData? FindLoadout(GameMode mode)
    {
        var common = PersistentDataManager.GetCommonGameMode(mode);
        return modeWiseRudidLoadOutData.Find(loadout => loadout._mode == common);
    }

    /// <summary>
    /// Returns the weapons in the drone's slots: the save's own array, not a copy. Modes that are flown alike share it. Adds empty slots if
    /// the drone has none for the mode yet.
    /// </summary>
    public WeaponType[] GetLoadOut(GameMode mode)
    {
        if (FindLoadout(mode) is { } existing)
            return existing.equipedWeapons;

        var loadout = new RudidLoadoutData { _mode = PersistentDataManager.GetCommonGameMode(mode) };
        modeWiseRudidLoadOutData.Add(loadout);
        return loadout.equipedWeapons;
    }

    public void SetLoadOut(WeaponType[] loadout, GameMode mode)
    {
        var slots = GetLoadOut(mode);
        loadout.AsSpan(0, Math.Min(loadout.Length, slots.Length)).CopyTo(slots);
    }

    public void AddRudidLoadOut(RudidLoadoutData data)
    {
        data._mode = PersistentDataManager.GetCommonGameMode(data._mode);
        if (FindLoadout(data._mode) != null)
            SetLoadOut(data.equipedWeapons, data._mode);
        else
            modeWiseRudidLoadOutData.Add(data);
    }

    /// <summary>Sets a weapon for the present mode, if the drone ever flew there.</summary>
    public void SetWeaponType(int index, WeaponType type)
    {
        if (FindLoadout(PersistentDataManager.gameMode)?.equipedWeapons is { } slots && index >= 0 && index < slots.Length)
            slots[index] = type;
    }
}
