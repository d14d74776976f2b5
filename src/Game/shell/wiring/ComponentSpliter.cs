namespace Kestrova;

/// Takes a stored object apart when its scene begins: members of it go to places of their own, each only when it has
/// changed.
public sealed class ComponentSpliter : Component
{
    public sealed record Record(Func<object, object?> member, ISynchronizeProtocol protocol, string dataPath);

    /// The whole, and where it is.
    public Type objectType = null!;
    public ISynchronizeProtocol protocol = null!;
    public string dataPath = "";

    public readonly List<Record> records = [];

    protected override void OnStarted()
    {
        if (protocol.GetObject(dataPath, objectType) is { } whole)
            foreach (var record in records)
                record.member(whole).CheckHASHAndUpdateObject(record.dataPath, record.protocol);
    }
}
