namespace Brevix;

/// A group that players found, join, lead and leave.
public sealed partial class BXClan : BXUserGroup
{
    public ulong member_count, admin_count, min_member_count, max_member_count;
    public BXUser? owner;

    /// The user on this device if they belong to the clan, else null.
    public BXUser? member;

    /// The role of 'member'; without one it has no meaning.
    public BXClanRole member_role;

    public BXClan(BXUser? member = null) => this.member = member;

    public BXClan(string? clan_id, BXUser? member = null) : this(member) => SetId(clan_id);

    public BXClan(JsonMap data) : this() => update(data);

    internal override string Kind => "clan";

    public override void update(JsonMap data)
    {
        base.update(data);
        member_count = Count("member_count", member_count);
        admin_count = Count("admin_count", admin_count);
        min_member_count = Count("min_member_count", min_member_count);
        max_member_count = Count("max_member_count", max_member_count);
        if (data.Find<JsonMap>("owner") is { } named)
            owner = BXUser.ReadFlagged(named);
        if (member != null && data.Find<JsonMap>("role") is { } role)
            member_role = BXClanRole.Read(role);

        ulong Count(string key, ulong now) => (ulong)data.Find(key, (long)now);
    }
}
