namespace Kestrova;

/// Hurts everything around it.
public sealed class ExplosionScript : Component
{
    /// Its hit has been counted.
    public bool HitTracked { get; set; }
}
