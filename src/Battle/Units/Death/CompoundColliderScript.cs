namespace Kestrova;

/// <summary>Nothing in the game uses this. Forwards what happens to a part of something large to the whole.</summary>
public sealed class CompoundColliderScript : Component
{
    /// <summary>The whole to which this part belongs.</summary>
    SceneObject? m_InstigatorRef { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated() => m_InstigatorRef = Get<InstigatorScript>()?.m_InstigatorRef;

    [Message] void OnCollisionEnter(Contact contact) => ForwardMessage("OnCollisionEnter", contact);
    [Message] void OnTakeDamage(SceneObject causer) => ForwardMessage("OnTakeDamage", causer);

    void ForwardMessage<T>(string message, T argument)
    {
        if (m_InstigatorRef is { } whole && whole != Owner)
            whole.Send(message, argument);
    }
}
