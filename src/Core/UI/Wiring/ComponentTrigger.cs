namespace Kestrova;

/// <summary>Nothing in the game uses this. Calls methods at moments of its life, or when what they depend on changes.</summary>
public sealed class ComponentTrigger : LifecycleComponent
{
    /// <summary>
    /// A method, and the moments at which it is called: Created, Enabled, FirstFrame or AfterFrame; others are ignored. With
    /// <see cref="autoTrigger"/> it's also called when one of the <paramref name="parameters"/> has changed: these are watched values, not
    /// arguments of the method.
    /// </summary>
    public sealed record Record(Action method, LoopEvent loopEvent = 0, params ReferenceProperty[] parameters);

    public bool autoTrigger;
    public readonly List<Record> records = [];

    public void Trigger() => records.ForEach(record => record.method());

    /// <summary>Calls all methods if <paramref name="state"/> is true. Meant for events of a switch.</summary>
    public void ConditionalTrigger(bool state)
    {
        if (state)
            Trigger();
    }

    protected override void Act(LoopEvent moment)
    {
        if (autoTrigger && moment == LoopEvent.AfterFrame)
            AutoTrigger();

        if (moment is LoopEvent.Created or LoopEvent.Enabled or LoopEvent.FirstFrame or LoopEvent.AfterFrame)
            LoopTrigger(moment);
    }

    public void AutoTrigger()
    {
        foreach (var record in records)
            if (record.parameters.Count(p => p.hasUpdated) > 0)   // asks every parameter, or a change would count again
                record.method();
    }

    public void LoopTrigger(LoopEvent loopEvent)
    {
        foreach (var record in records)
            if ((record.loopEvent & loopEvent) != 0)
                record.method();
    }
}
