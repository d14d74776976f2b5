namespace Kestrova;

/// Surrounds a unit, which is its parent. Until it panics the unit stands when it sees a target.
public sealed class UnitPanicScript : PanicTrigger
{
    public bool deactivateTargetSelection;

    StructPanicData? unit;

    protected override void OnEnabled() =>
        (unit, panicActivated) = (Owner.Parent is { } parent ? new(parent) : null, false);

    /// The next one to come from the pool as this unit has heard no shot.
    protected override void OnDisabled() => unit?.CalmDown();

    /// Who has nowhere to flee halts, but not where the player can't look: he would stand there for good, in the way of those
    /// who arrive next.
    protected override bool CanPanic => MissionManagerScript.TransformWithinLevelConstraint(Owner)
        || Owner.Parent?.Get<AgentPathFollowScript>() is not { panicTraversalMode: TraverseMode.NONE, panicPotentialDestinations: [] };

    protected override void Panic() => unit?.Panic(deactivateTargetSelection);
}
