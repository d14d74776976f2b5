namespace Kestrova;

/// <summary>Tells which units set off a volume: those of a kind and side, from the first after the threshold up to the limit.</summary>
public sealed class TriggerCondition
{
    public UnitType m_UnitType;

    /// <summary>A set of layers.</summary>
    public uint m_Layer;
    public float m_TriggerThreshold;
    public float m_TriggerLimit = 1;

    /// <summary>Seconds until the action SetInactiveDelay.</summary>
    public float m_TriggerDelay;
}
