namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Reads objects from a storage into members of components, and stores them again, like
/// <see cref="ComponentConstructor"/>, but for storages that take their time.
/// </summary>
public sealed class ComponentAsyncConstructor : LifecycleComponent
{
    public sealed record Record(IASynchronizeProtocol protocol, Type AssetType, ReferenceProperty assetPath,
        ReferenceProperty memberProperty, LoopEvent loopEvent = LoopEvent.Enabled);

    public readonly List<Record> records = [];

    protected override void Act(LoopEvent moment)
    {
        foreach (var (storage, type, path, member, loopEvent) in records)
        {
            if ((loopEvent & moment) == 0 || path.Value?.ToString() is not { } dataPath)
                continue;

            if (moment is LoopEvent.Disabled or LoopEvent.Destroyed)   // a task of this component would end with it
                HVEngineManager.taskHost.StartTask(storage.SetObjectAsync(dataPath, member.Value, type, _ => { }));
            else if (moment <= LoopEvent.FirstFrame)
                StartTask(storage.GetObjectAsync(dataPath, type, read => member.Value = read));
        }
    }
}
