namespace Kestrova;

/// <summary>Nothing in the game uses this. Keeps values equal: the one that changed goes to the other. When both did, the first wins.</summary>
public sealed class ComponentCoupler : LifecycleComponent
{
    public sealed record Record(ReferenceProperty property, ReferenceProperty memberProperty,
        LoopEvent loopEvent = LoopEvent.Enabled);

    public readonly List<Record> records = [];

    protected override void Act(LoopEvent moment)
    {
        foreach (var (property, member, loopEvent) in records)
        {
            if ((loopEvent & moment) == 0)
                continue;

            if (property.hasUpdated)
                member.Value = property.Value;
            else if (member.hasUpdated)
                property.Value = member.Value;
        }
    }
}
