namespace Kestrova;

/// How screens write a pool of energy.
static class EnergyTexts
{
    /// "3 / 10"
    public static string Level(this ModeWiseEnergyData pool) =>
        $"{pool.m_energyInfo?.m_CurrentEnergylevel ?? 0} / {pool.MaxEnergylevel}";

    /// Time until the next unit: "07:59". Hours count as minutes.
    public static string Wait(this ModeWiseEnergyData pool)
    {
        var seconds = pool.WaitSec < 1 ? (int)pool.RefillTime : pool.WaitSec;
        return $"{seconds / 60:D2}:{seconds % 60:D2}";
    }
}
