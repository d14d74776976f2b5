namespace Kestrova;

/// <summary>A place poisoned by a weapon: soldiers suffer from it while they stand in it.</summary>
public sealed class RadiationZone : Component
{
    readonly HashSet<SceneObject> enteredZone = [];
    IRadiationDamage? damage;

    public IRadiationDamage? getDamage() => damage;

    /// <summary>Takes a weapon's damage and radius; the zone and its cloud reach that far.</summary>
    public void SetDamage(IRadiationDamage record)
    {
        damage = record;
        Owner.LocalScale = new(record.Radius);
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Tag != "Soldier")
            return;

        enteredZone.Add(contact.Other);
        contact.Other.Send("OnEnterRadiationZone", Owner);
    }

    [Message] void OnTriggerExit(Contact contact)
    {
        if (enteredZone.Remove(contact.Other))
            contact.Other.Send("OnExitRadiationZone", Owner);
    }

    protected override void OnDisabled()
    {
        foreach (var soldier in enteredZone)
            soldier.NullIfDestroyed()?.Send("OnExitRadiationZone", Owner);

        enteredZone.Clear();
    }
}
