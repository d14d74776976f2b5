namespace Brevix;

/// <summary>A group that players found, join, lead and leave.</summary>
public sealed partial class BXClan : BXUserGroup
{
    public ulong member_count;
    public ulong admin_count;
    public ulong min_member_count;
    public ulong max_member_count;
    public BXUser? owner;

    /// <summary>The user on this device if they belong to the clan, else null.</summary>
    public BXUser? member;

    /// <summary>The role of <see cref="member"/>; without one it has no meaning.</summary>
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
        if (data.Find<JsonMap>("owner") is { } ownerData)
            owner = BXUser.ReadWithDefaultFlags(ownerData);

        if (member != null && data.Find<JsonMap>("role") is { } role)
            member_role = BXClanRole.Read(role);

        ulong Count(string key, ulong current) => (ulong)data.Find(key, (long)current);
    }
}
