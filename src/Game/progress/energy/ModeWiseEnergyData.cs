using System.Text.Json.Serialization;

namespace Kestrova;

/// A pool of energy. It refills by itself up to its maximum; rewards go beyond.
public sealed class ModeWiseEnergyData
{
    public EnegyModeType EnergyMode;
    public int MaxEnergylevel;

    /// Seconds for each unit.
    public int RefillTime;

    /// What the save holds of it.
    [JsonIgnore] public PlayerEnergyData? m_energyInfo;

    /// Seconds until the next unit.
    [JsonIgnore] public int WaitSec;

    static double Now => PlayerEnergyController.Instance.GetCurrentTime;

    int Level => m_energyInfo?.m_CurrentEnergylevel ?? 0;

    public float Factor => MaxEnergylevel > 0 ? (float)Level / MaxEnergylevel : 0;
    public bool IsMaxEnergy => Level == MaxEnergylevel;

    void Set(long level)
    {
        if (m_energyInfo is null)
            return;
        m_energyInfo.m_CurrentEnergylevel = (int)Math.Clamp(level, 0, int.MaxValue);
        MessageManagerScript.PlayerEnergyChange(EnergyMode, Level, MaxEnergylevel);
    }

    public bool AttemptConsumeEnergy(int iVal)
    {
        if (m_energyInfo is null || Level < iVal)
            return false;
        if (Level >= MaxEnergylevel)
            m_energyInfo.m_LastFillTime = Now;   // a full pool hasn't been refilling
        Set(Level - iVal);
        return true;
    }

    public void IncrementEnergyLevelByValue(int iVal, bool _isTImerUpate) =>
        Set(_isTImerUpate ? Math.Min((long)Level + iVal, MaxEnergylevel) : (long)Level + iVal);

    /// Adds whole pools.
    public void MaxoutEnergyLevel(int ival) => Set(Level + (long)ival * MaxEnergylevel);

    /// Adds what has come in since the last unit.
    public void UpdateEnergyLevel()
    {
        if (m_energyInfo is null || RefillTime <= 0 || Level >= MaxEnergylevel)
            return;
        var elapsed = Now - m_energyInfo.m_LastFillTime;
        WaitSec = (int)Math.Max(0, RefillTime - Math.Floor(elapsed));
        if (elapsed <= RefillTime)
            return;
        IncrementEnergyLevelByValue((int)Math.Min(elapsed / RefillTime, int.MaxValue), true);
        m_energyInfo.m_LastFillTime = Now - elapsed % RefillTime;
    }
}
