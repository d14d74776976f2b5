namespace Kestrova;

/// <summary>Tells which units set off a volume: those of a kind and side, but not the first ones, and only so many.</summary>
public sealed class TriggerCondition
{
    public UnitType m_UnitType;

    /// <summary>A set of layers.</summary>
    public uint m_Layer;

    /// <summary>The number of units that come before the first one that sets the volume off.</summary>
    public float m_TriggerThreshold;

    /// <summary>The number of the last unit that sets the volume off, counted from the first that came.</summary>
    public float m_TriggerLimit = 1;

    /// <summary>Seconds until the action SetInactiveDelay. All other actions run at once.</summary>
    public float m_TriggerDelay;
}
