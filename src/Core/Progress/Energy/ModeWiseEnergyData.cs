using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>A pool of energy. It refills by itself up to its maximum; rewards go beyond.</summary>
public sealed class ModeWiseEnergyData
{
    public EnegyModeType EnergyMode;
    public int MaxEnergylevel;

    /// <summary>Seconds for each unit.</summary>
    public int RefillTime;

    /// <summary>The pool's part of the save. Reading this adds a pool that is new to the player; it is full.</summary>
    [JsonIgnore]
    public PlayerEnergyData? m_energyInfo
    {
        get
        {
            if (PersistentDataManager.playerData?.m_PlayerEnergyData is not { } pools)
                return null;

            foreach (var pool in pools)
                if (pool.m_EnergyMode == EnergyMode)
                    return pool;

            pools.Add(new() { m_EnergyMode = EnergyMode, m_CurrentEnergylevel = MaxEnergylevel });
            return pools[^1];
        }
    }

    /// <summary>Seconds until the next unit.</summary>
    [JsonIgnore] public int WaitSec;

    static double Now => PlayerEnergyController.Instance.GetCurrentTime;

    int Level => m_energyInfo?.m_CurrentEnergylevel ?? 0;

    /// <summary>How full the pool is: 1 at its maximum, and more when rewards have filled it beyond.</summary>
    public float Factor => MaxEnergylevel > 0 ? (float)Level / MaxEnergylevel : 0;

    /// <summary>Nothing in the game uses this. False for a pool that rewards have filled beyond its maximum.</summary>
    public bool IsMaxEnergy => Level == MaxEnergylevel;

    void SetLevel(long level)
    {
        if (m_energyInfo is not { } energyInfo)
            return;

        energyInfo.m_CurrentEnergylevel = (int)Math.Clamp(level, 0, int.MaxValue);
        MessageManagerScript.PlayerEnergyChange(EnergyMode, Level, MaxEnergylevel);
    }

    public bool AttemptConsumeEnergy(int iVal)
    {
        if (m_energyInfo is not { } energyInfo || Level < iVal)
            return false;

        if (Level >= MaxEnergylevel)
            energyInfo.m_LastFillTime = Now;   // a full pool hasn't been refilling

        SetLevel(Level - iVal);
        return true;
    }

    /// <summary>Adds units. <paramref name="_isTImerUpate"/> marks those that time has refilled: they don't fill the pool beyond its maximum.</summary>
    public void IncrementEnergyLevelByValue(int iVal, bool _isTImerUpate) =>
        SetLevel(_isTImerUpate ? Math.Min((long)Level + iVal, MaxEnergylevel) : (long)Level + iVal);

    /// <summary>Adds whole pools.</summary>
    public void MaxoutEnergyLevel(int ival) => SetLevel(Level + (long)ival * MaxEnergylevel);

    /// <summary>Adds the units that time has refilled, and sets <see cref="WaitSec"/>.</summary>
    public void UpdateEnergyLevel()
    {
        if (m_energyInfo is not { } energyInfo || RefillTime <= 0 || Level >= MaxEnergylevel)
            return;

        energyInfo.m_LastFillTime = Math.Min(energyInfo.m_LastFillTime, Now);   // a clock that ran ahead must not stop the refill
        var elapsed = Now - energyInfo.m_LastFillTime;
        WaitSec = (int)Math.Max(0, RefillTime - Math.Floor(elapsed));
        if (elapsed <= RefillTime)
            return;

        IncrementEnergyLevelByValue((int)Math.Min(elapsed / RefillTime, int.MaxValue), _isTImerUpate: true);
        energyInfo.m_LastFillTime = Now - elapsed % RefillTime;
    }
}
