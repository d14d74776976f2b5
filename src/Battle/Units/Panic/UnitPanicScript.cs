namespace Kestrova;

/// <summary>The space around a unit, its parent, in which a shot makes the unit panic. Until then the unit halts when it sees a target.</summary>
public sealed class UnitPanicScript : PanicTrigger
{
    public bool deactivateTargetSelection;

    StructPanicData? unit;

    protected override void OnEnabled()
    {
        unit = Owner.Parent is { } parent ? new(parent) : null;   // from now on the parent halts for targets
        panicActivated = false;
    }

    /// <summary>Calms the unit, which may come back from the pool.</summary>
    protected override void OnDisabled() => unit?.CalmDown();

    /// <summary>
    /// A unit that has nowhere to flee halts in panic, but not where the player can't look: there it would stand
    /// for good, in the way of those who arrive next.
    /// </summary>
    protected override bool CanPanic => MissionManagerScript.TransformWithinLevelConstraint(Owner)
        || Owner.Parent?.Get<AgentPathFollowScript>() is not { panicTraversalMode: TraverseMode.NONE, panicPotentialDestinations: [] };

    protected override void Panic() => unit?.Panic(deactivateTargetSelection);
}
