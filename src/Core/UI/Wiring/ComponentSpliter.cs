namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. It splits no components: when its scene begins, it reads an object from a storage, and stores members of that object
/// at paths of their own, each only if it has changed.
/// </summary>
public sealed class ComponentSpliter : Component
{
    public sealed record Record(string memberName, SyncProtocol protocol, string dataPath)
    {
        public void Split(object parent)
        {
            if (dataPath != "" && parent.GetType().FindMember(memberName) is { } member)
                member.GetValue(parent).CheckHASHAndUpdateObject(dataPath, member.GetMemberType()!, protocol);
        }
    }

    /// <summary>The name of the stored object's type.</summary>
    public string objectType = "";

    /// <summary>The stored object's path in the storage.</summary>
    public string dataPath = "";

    /// <summary>The storage from which the whole object is read.</summary>
    public SyncProtocol protocol = new();

    public readonly List<Record> records = [];

    protected override void OnStarted()
    {
        if (objectType.ToType() is { } type && protocol.instance.GetObject(dataPath, type) is { } source)
            records.ForEach(record => record.Split(source));
    }
}
