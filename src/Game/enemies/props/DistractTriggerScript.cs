namespace Kestrova;

/// Lures the infected when it is hit.
public sealed class DistractTriggerScript : Component
{
    public void StartDistractIdelVFX() { }
    public void AttemptDistract(SceneObject? weaponRef, float radius, float activeDuration, float soundCananLevel) { }
}
