namespace Kestrova;

/// Sends its people into panic when a shot or a blast comes near.
public sealed class AIPanicArea : Component
{
    public List<SceneObject> m_PanicCharacterList = [];

    bool panicActivated;

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Get<ProjectileScript>() != null)
            ActivatePanic();
    }

    public void ActivatePanic()
    {
        if (panicActivated)
            return;
        panicActivated = true;
        foreach (var person in m_PanicCharacterList)
            person.Live()?.Get<AISoldierControllerScript>()?.Panic();
    }

    /// For whatever struck there.
    internal static void Alarm(SceneObject place) => place.Get<AIPanicArea>()?.ActivatePanic();
}
