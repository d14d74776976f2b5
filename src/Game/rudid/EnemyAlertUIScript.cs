namespace Kestrova;

/// Marks an area on the ground, and shows by its colour whether somebody is in it.
public sealed class EnemyAlertUIScript : Component
{
    public float detectionRadius = 25;

    public Vector3 emptyAreaColor = new(.36f, .72f, 1), unitOccupyColor = new(1, .42f, .27f);

    readonly List<SceneObject> m_activeList = [];

    public int noOfUnitsInArea => m_activeList.Count;

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.GameObjectDiedEventList, (unit, _) => Leave(unit));
        Show();
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        m_activeList.Add(contact.Other);
        Show();
    }

    [Message] void OnTriggerExit(Contact contact) => Leave(contact.Other);

    void Leave(SceneObject unit)
    {
        m_activeList.Remove(unit);
        Show();
    }

    void Show()
    {
        if (Get<IColoured>() is { } mark)
            mark.Colour = m_activeList.Count > 0 ? unitOccupyColor : emptyAreaColor;
    }
}
