namespace Kestrova;

/// <summary>Nothing in the game uses this. Plays the effects of a pooled object. Once the object is returned, its particles may fade before it is idle.</summary>
public sealed class PooledFXScript : Component
{
    public float m_ForceDeactivateTime = 2.5f;

    Effect[] effects = [];

    protected override void OnCreated() => effects = [.. Owner.GetAllBelow<Effect>(inactiveToo: true)];

    protected override void OnEnabled()
    {
        CancelCall(ForceDeactivate);
        foreach (var effect in effects)
            effect.Play();
    }

    [Message] void OnPoolReturn()
    {
        foreach (var effect in effects)
            effect.Stop();

        After(m_ForceDeactivateTime, ForceDeactivate);
    }

    void ForceDeactivate() => Owner.Active = false;
}
