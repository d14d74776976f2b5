namespace Kestrova;

/// <summary>Begins the trail of a pooled object a moment after it is handed out, or it would start where the last one ended.</summary>
public sealed class PooledTrailEmitterScript : Component
{
    const float TrailDelay = 0.1f;

    Effect? trail;

    protected override void OnCreated()
    {
        trail = Get<Effect>();
        if (trail != null)
            trail.StartsManually = true;
    }

    protected override void OnEnabled() => After(TrailDelay, StartTrail);
    protected override void OnDisabled() => CancelCalls();

    void StartTrail() => trail?.Play();

    [Message] void OnPoolReturn()
    {
        trail?.Clear();
        Owner.Active = false;
    }
}
