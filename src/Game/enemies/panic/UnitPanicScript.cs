namespace Kestrova;

/// A space around a unit: the first shot that comes into it makes the unit panic. Until then it stands when it sees a target.
public sealed class UnitPanicScript : Component
{
    public bool deactivateTargetSelection;

    StructPanicData? unit;
    bool panicActivated;

    protected override void OnEnabled() =>
        (unit, panicActivated) = (Owner.Parent is { } parent ? new(parent) : null, false);

    /// The next one to come from the pool as this unit has heard no shot.
    protected override void OnDisabled() => unit?.CalmDown();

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
        unit?.Panic(deactivateTargetSelection);
    }
}
