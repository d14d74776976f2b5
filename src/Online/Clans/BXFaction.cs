namespace Brevix;

/// <summary>A group that the server provides. Players can only join and leave it.</summary>
public sealed partial class BXFaction : BXUserGroup
{
    public ulong member_count;
    public bool geo_auto_allocate;

    public BXFaction() { }

    public BXFaction(string? faction_id) => SetId(faction_id);

    public BXFaction(JsonMap data) => update(data);

    internal override string Kind => "faction";

    public override void update(JsonMap data)
    {
        base.update(data);
        member_count = (ulong)data.Find("member_count", (long)member_count);
        geo_auto_allocate = data.Find("geo_auto_allocate", geo_auto_allocate);
    }
}
