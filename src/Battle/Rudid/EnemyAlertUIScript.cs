namespace Kestrova;

/// <summary>An area marked on the ground. The mark's colour shows whether somebody is in it.</summary>
public sealed class EnemyAlertUIScript : Component
{
    /// <summary>Metres within which a rule of the mission counts kills. The mark's colour follows the object's collider instead.</summary>
    public float detectionRadius = 25;

    public Vector3 emptyAreaColor = new(1, 0.94f, 0.72f);
    public Vector3 unitOccupyColor = new(1, 0.42f, 0.27f);

    /// <summary>Layers of the units that count.</summary>
    public uint m_Layer = Layers.Mask("TeamEnemy", "TeamZombie");

    readonly List<SceneObject> m_activeList = [];

    public int noOfUnitsInArea => m_activeList.Count;

    /// <summary>Counts units of the player's side instead, for a place where these are safe.</summary>
    public void AwaitAllies()
    {
        m_Layer = Layers.Mask("TeamAlly");
        emptyAreaColor = new(0.36f, 0.72f, 1);
        unitOccupyColor = new(0.37f, 0.83f, 0.6f);
    }

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.GameObjectDiedEventList, (unit, _) => RemoveUnit(unit));
        Listen(MessageManagerScript.GameObjectDeactivatedEventList, RemoveUnit);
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

    [Message] void OnTriggerExit(Contact contact) => RemoveUnit(contact.Other);

    void RemoveUnit(SceneObject unit)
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
