namespace Kestrova;

/// <summary>Ends its object's life after a time.</summary>
public sealed class LifeSpanScript : Component
{
    const float RemovalDelay = 0.1f;

    /// <summary>Seconds; 0 for ever.</summary>
    public float m_LifeSpan;

    /// <summary>The object is switched off for the pool, instead of destroyed.</summary>
    public bool m_Pooled;

    /// <summary>Kept, since battles make this call all the time: a new delegate each time would cost memory.</summary>
    Action EndLifeCall => field ??= EndLife;

    protected override void OnEnabled()
    {
        if (m_LifeSpan > 0)
            After(m_LifeSpan, EndLifeCall);
    }

    protected override void OnDisabled() => CancelCall(EndLifeCall);

    void EndLife()
    {
        Send("OnLifeSpanEnd");
        if (m_Pooled)
            Owner.Active = false;
        else
            After(RemovalDelay, Remove);
    }

    void Remove() => Owner.Destroy();
}
