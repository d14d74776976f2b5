namespace Kestrova;

/// <summary>Nothing in the game uses this. Puts its object below another one that is only there when the scene runs: by its name, else by its tag.</summary>
public sealed class AttachToParentScript : Component
{
    public SceneObject? m_ParentRef;
    public string m_ParentName = "";
    public string m_ParentTag = "";
    public bool m_RecenterTransform = true;
    public bool m_DefineLocalPosition;
    public Vector3 m_OverrideLocalPosition;

    protected override void OnStarted()
    {
        var parent = m_ParentRef.NullIfDestroyed()
            ?? (m_ParentName == "" ? null : Scene.Find(o => o.Name == m_ParentName))
            ?? (m_ParentTag == "" ? null : Scene.FindByTag(m_ParentTag));
        if (parent is null)
            return;

        Owner.SetParent(parent);
        Send("OnParentAttached", parent);
        if (m_RecenterTransform)
        {
            Owner.LocalPosition = Vector3.Zero;
            Owner.LocalRotation = Quaternion.Identity;
        }

        if (m_DefineLocalPosition)
            Owner.LocalPosition = m_OverrideLocalPosition;
    }
}
