namespace Kestrova;

/// <summary>
/// Refills the player's energy while time passes, also while the game is closed, and spends it. What is given and spent
/// is saved at once.
/// </summary>
public sealed class PlayerEnergyController : LastingManager<PlayerEnergyController>
{
    EnergyDataHolder m_EnergyData = new();
    readonly SteadyClock clock = new();

    public double GetCurrentTime => clock.Now;

    protected override void OnCreated()
    {
        base.OnCreated();
        var firstInstance = Get;
        var isDuplicate = !ReferenceEquals(firstInstance, this);
        if (isDuplicate)
            return;

        m_EnergyData = EnergyDataHolder.Load();
        StartTask(Refill());
    }

    Steps Refill()
    {
        while (true)
        {
            foreach (var pool in m_EnergyData.m_ModeWiseEnergyList)
                pool.UpdateEnergyLevel();

            yield return Seconds(1);
        }
    }

    /// <summary>What a mission costs; 1 in modes that the table doesn't name.</summary>
    public int GerEnergyRequired(GameMode mode)
    {
        var costs = m_EnergyData.m_ModeWiseEnergyCost;
        var row = costs.FindIndex(entry => entry.m_GameMode == mode);
        return row < 0 ? 1 : costs[row].m_energyCost;
    }

    /// <summary>What a mission of the present mode costs. Stories cost as much as challenges.</summary>
    public int RrequiredEnergy() => GerEnergyRequired(PersistentDataManager.GetCommonGameMode(PersistentDataManager.gameMode));

    public bool HasEnergyFor(GameMode mode) =>
        GetEnergyData(mode)?.m_energyInfo is not { } pool || pool.m_CurrentEnergylevel >= GerEnergyRequired(mode);

    /// <summary>Pays for a mission. False when there isn't enough energy. Without a pool missions cost nothing.</summary>
    public bool AttemptConsumeEnergy(GameMode mode)
    {
        if (GetEnergyData(mode)?.AttemptConsumeEnergy(GerEnergyRequired(mode)) == false)
            return false;

        PersistentDataManager.SavePlayerData();
        return true;
    }

    ModeWiseEnergyData? FindPool(EnegyModeType type) => m_EnergyData.m_ModeWiseEnergyList.Find(pool => pool.EnergyMode == type);

    /// <summary>All modes draw on one pool.</summary>
    public ModeWiseEnergyData? GetEnergyData(GameMode _mode) => FindPool(EnegyModeType.DefaultMode);

    /// <summary>Adds the energy of a bundle's item. An item that counts in full pools adds at least one pool.</summary>
    public void AddEnergy(ContentBundleItemStaticData _item) =>
        Add(Utility.ParseEnum(EnegyModeType.None, _item._subType1), Utility.ParseEnum(eEnergyRefillsTypes.None, _item._subType2),
            _item.amount, Math.Max(1, _item.amount));

    public void AddEnergy(EnergyRewardItem _item) => Add(_item._ModeType, _item._Refilltype, _item._quantity, _item._quantity);

    void Add(EnegyModeType type, eEnergyRefillsTypes kind, int unitCount, int poolCount)
    {
        if (FindPool(type) is not { } pool)
        {
            Game.Current.Log.Warn($"There is no pool {type} for a reward of energy.");
            return;
        }

        if (kind == eEnergyRefillsTypes.ENERGY_REFILLS_UNITS)
            pool.IncrementEnergyLevelByValue(unitCount, _isTImerUpate: false);
        else
            pool.MaxoutEnergyLevel(poolCount);

        PersistentDataManager.SavePlayerData();
    }
}
