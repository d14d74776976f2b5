namespace Brevix;

/// What users belong to: a clan or a faction.
public abstract class BXUserGroup
{
    public Guid id;
    public string? name;

    /// The clan or the faction that stands under its kind. There are no records of other groups.
    internal static BXUserGroup? Read(string kind, JsonMap from, BXUser? member = null)
    {
        BXUserGroup? group = kind switch
        {
            "clan" => new BXClan(member),
            "faction" => new BXFaction(),
            _ => null,
        };
        group?.update(from.Get<JsonMap>(kind));
        return group;
    }

    public string IdToString() => id.ToString(BXManager.GUID_FORMAT_STRING);

    public virtual void update(JsonMap data) => (id, name) = (Guid.Parse(data.Get<string>("id")), data.Find("name", name));
}
