namespace Kestrova;

/// Tells which units set off a volume: those of a kind and side, from the first after the threshold up to the limit.
public sealed class TriggerCondition
{
    public UnitType m_UnitType;

    /// A set of layers.
    public uint m_Layer;
    public float m_TriggerThreshold, m_TriggerLimit = 1;

    /// Seconds until the action SetInactiveDelay.
    public float m_TriggerDelay;
}
