namespace Kestrova;

/// <summary>How screens write a pool of energy.</summary>
static class EnergyTexts
{
    /// <summary>"3 / 10"</summary>
    public static string FormatLevel(this ModeWiseEnergyData pool) =>
        $"{pool.m_energyInfo?.m_CurrentEnergylevel ?? 0} / {pool.MaxEnergylevel}";

    /// <summary>Time until the next unit, in minutes and seconds: "07:59", "75:00".</summary>
    public static string FormatWait(this ModeWiseEnergyData pool)
    {
        var seconds = pool.WaitSec < 1 ? pool.RefillTime : pool.WaitSec;   // at 0 a unit has come, and the next one takes the full time
        return $"{seconds / 60:D2}:{seconds % 60:D2}";
    }
}
