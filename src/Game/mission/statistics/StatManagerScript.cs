namespace Kestrova;

/// Counts the running mission's statistics.
public sealed class StatManagerScript : LastingManager<StatManagerScript>
{
    readonly float[] m_StatList = new float[StatsKey.Names.Length];

    /// 0 for what wasn't counted.
    public static float GetStat(string name) => GetStat(StatsKey.Parse(name));
    public static float GetStat(StatsKey key) => Instance.m_StatList[key.Number];

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.IncStatEventList, OnIncStat);
        Listen(MessageManagerScript.SetStatEventList, OnSetStat);
    }

    void OnIncStat(string stat, float amount, UniqueUnitType unit)
    {
        m_StatList[StatsKey.Parse(stat).Number] += amount;
        MessageManagerScript.StatChangedEvent(stat, amount, StatChangeType.Add, unit);
    }

    void OnSetStat(string stat, float amount, UniqueUnitType unit)
    {
        ref var value = ref m_StatList[StatsKey.Parse(stat).Number];
        if (value == amount)
            return;
        value = amount;
        MessageManagerScript.StatChangedEvent(stat, amount, StatChangeType.Set, unit);
    }
}
