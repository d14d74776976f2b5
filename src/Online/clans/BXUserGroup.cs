namespace Brevix;

/// What users belong to: a clan or a faction.
public abstract class BXUserGroup
{
    public Guid id;
    public string? name;

    public string IdToString() => id.ToString(BXManager.GUID_FORMAT_STRING);

    public virtual void update(JsonMap data) => (id, name) = (Guid.Parse(data.Get<string>("id")), data.Find("name", name));
}
