namespace Kestrova;

/// Marks an area on the ground, and shows by its colour whether somebody is in it.
public sealed class EnemyAlertUIScript : Component
{
    public float detectionRadius = 25;

    public Vector3 emptyAreaColor = new(1, .94f, .72f), unitOccupyColor = new(1, .42f, .27f);

    /// The sides that it looks out for.
    public uint m_Layer = Layers.Mask("TeamEnemy", "TeamZombie");

    readonly List<SceneObject> m_activeList = [];

    public int noOfUnitsInArea => m_activeList.Count;

    /// Looks out for the player's side instead, at a place where that is safe.
    public void AwaitAllies() =>
        (m_Layer, emptyAreaColor, unitOccupyColor) = (Layers.Mask("TeamAlly"), new(.36f, .72f, 1), new(.37f, .83f, .6f));

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.GameObjectDiedEventList, (unit, _) => Leave(unit));
        Listen(MessageManagerScript.GameObjectDeactivatedEventList, Leave);
        Listen(MessageManagerScript.MissionEndEventList, _ => Owner.Active = false);
        Show();
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        if ((m_Layer & Layers.Mask(contact.Other.Layer)) == 0)
            return;
        m_activeList.Add(contact.Other);
        Show();
    }

    [Message] void OnTriggerExit(Contact contact) => Leave(contact.Other);

    void Leave(SceneObject unit)
    {
        if (m_activeList.Remove(unit))
            Show();
    }

    void Show()
    {
        if (Owner.GetBelow<IColoured>() is { } mark)
            mark.Colour = m_activeList.Count > 0 ? unitOccupyColor : emptyAreaColor;
    }
}
