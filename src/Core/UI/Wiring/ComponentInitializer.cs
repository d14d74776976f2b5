namespace Kestrova;

/// <summary>Nothing in the game uses this. Copies values from one place of a scene to another.</summary>
public sealed class ComponentInitializer : LifecycleComponent
{
    public sealed record Record(ReferenceProperty varible, ReferenceProperty expression,
        LoopEvent loopEvent = LoopEvent.Enabled)
    {
        public void Assign() => varible.Value = expression.Value;
    }

    public readonly List<Record> records = [];

    /// <summary>Assigns all values if <paramref name="state"/> is true. Meant for events of a switch.</summary>
    public void ConditionalAssign(bool state)
    {
        if (state)
            records.ForEach(record => record.Assign());
    }

    protected override void Act(LoopEvent moment)
    {
        if (moment is not (LoopEvent.Created or LoopEvent.PhysicsStep))
            AssignRecords(moment);
    }

    public void AssignRecords(LoopEvent loopEvent)
    {
        foreach (var record in records)
            if ((record.loopEvent & loopEvent) != 0)
                record.Assign();
    }
}
