namespace Kestrova;

/// <summary>Nothing in the game uses this. Hands on what happens to a part of something large.</summary>
public sealed class CompoundColliderScript : Component
{
    SceneObject? m_InstigatorRef { get => field.Live(); set; }

    protected override void OnCreated() => m_InstigatorRef = Get<InstigatorScript>()?.m_InstigatorRef;

    [Message] void OnCollisionEnter(Contact contact) => HandOn("OnCollisionEnter", contact);
    [Message] void OnTakeDamage(SceneObject causer) => HandOn("OnTakeDamage", causer);

    void HandOn<T>(string message, T argument)
    {
        if (m_InstigatorRef is { } instigator && instigator != Owner)
            instigator.Send(message, argument);
    }
}
