namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. It constructs no components: it reads objects from a storage into members of components, and stores them again when
/// it is switched off or destroyed. While it runs, it reads again only when the path has changed.
/// </summary>
public sealed class ComponentConstructor : LifecycleComponent
{
    public sealed record Record(ISynchronizeProtocol protocol, Type AssetType, ReferenceProperty assetPath,
        ReferenceProperty memberProperty, LoopEvent loopEvent = LoopEvent.Enabled);

    public readonly List<Record> records = [];

    protected override void Act(LoopEvent moment)
    {
        foreach (var (storage, type, path, member, loopEvent) in records)
        {
            if ((loopEvent & moment) == 0 || path.Value?.ToString() is not { } dataPath)
                continue;

            if (moment is LoopEvent.Disabled or LoopEvent.Destroyed)
                storage.SetObject(member.Value, dataPath, type);
            else if (path.hasUpdated || moment <= LoopEvent.FirstFrame)
                member.Value = storage.GetObject(dataPath, type);
        }
    }
}
