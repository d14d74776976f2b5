namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks where a shot will strike.</summary>
public sealed class ImpactParticlePosition : Component
{
    public Template? ParticleEffect;

    SceneObject? mark;

    protected override void OnStarted() => mark = ParticleEffect?.New(parent: Owner);

    protected override void OnFrame()
    {
        if (mark.NullIfDestroyed() is { } shown && Get<ProjectileScript>() is { } shot)
            shown.Position = shot.m_TargetPos;
    }
}
