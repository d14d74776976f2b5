namespace Kestrova;

/// Keeps looking at something.
public sealed class LookAtScript : Component
{
    public SceneObject? m_LookTargetRef { get => field.Live(); set; }

    protected override void OnAfterFrame()
    {
        if (m_LookTargetRef is { } target)
            Owner.LookAt(target.Position);
    }
}
