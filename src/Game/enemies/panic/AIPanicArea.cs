namespace Kestrova;

/// Sends its people into panic when a shot or a blast comes near. Until then they stand still.
public sealed class AIPanicArea : Component
{
    public bool deactivateTargetSelection;
    public List<SceneObject> m_PanicCharacterList = [];

    List<StructPanicData> m_PanicDataList = [];
    bool panicActivated;

    protected override void OnStarted()
    {
        m_PanicDataList = [.. m_PanicCharacterList.Select(person => new StructPanicData(person))];
        m_PanicDataList.ForEach(person => person.StayPut());
    }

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
        m_PanicDataList.ForEach(person => person.Panic(deactivateTargetSelection));
    }

    /// For whatever struck there.
    internal static void Alarm(SceneObject place)
    {
        place.Get<AIPanicArea>()?.ActivatePanic();
        place.Get<UnitPanicScript>()?.ActivatePanic();
    }
}
