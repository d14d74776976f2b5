namespace Kestrova;

/// <summary>Remembers whose doing a weapon, a shot or an explosion is, and which weapon it came from.</summary>
public sealed class InstigatorScript : Component
{
    public SceneObject? m_InstigatorRef { get => field.NullIfDestroyed(); set; }
    public SceneObject? m_WeaponRef { get => field.NullIfDestroyed(); set; }

    public SceneObject? GetInstigator() => m_InstigatorRef;
    public SceneObject? GetWeapon() => m_WeaponRef;

    /// <summary>Notes whose doing this object is: follows the chain from <paramref name="source"/>, such as a shot, over its weapon to the unit.</summary>
    public void SetInstigator(SceneObject? source)
    {
        while (source != null)
        {
            var next = source.Get<InstigatorScript>();
            if (next != null)
                m_WeaponRef = next.m_WeaponRef;

            if (source.Get<WeaponScript>() != null)
                m_WeaponRef = source;

            if (next is null)
                m_InstigatorRef = source;

            source = next?.m_InstigatorRef;
        }
    }
}
