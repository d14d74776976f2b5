namespace Kestrova;

/// Calls methods at moments of its life, or when what they depend on changes.
public sealed class ComponentTrigger : LoopComponent
{
    public sealed record Record(Action method, LoopEvent loopEvent = 0, params ReferenceProperty[] parameters);

    public bool autoTrigger;
    public readonly List<Record> records = [];

    public void Trigger() => records.ForEach(record => record.method());

    /// For events that carry a switch's state.
    public void ConditionalTrigger(bool state)
    {
        if (state)
            Trigger();
    }

    protected override void Act(LoopEvent moment)
    {
        var looksForChanges = autoTrigger && moment == LoopEvent.AfterFrame;
        foreach (var record in records)
            if ((record.loopEvent & moment) != 0 || looksForChanges && record.parameters.Count(p => p.hasUpdated) > 0)
                record.method();
    }
}
