using Brevix;

namespace Kestrova;

public sealed partial class HV_Clan
{
    const int MaxReplyDelay = 5;   // seconds

    public HV_User? owner;

    /// <summary>The player's record in this clan. In a clan that isn't theirs, it has a plain member's role.</summary>
    public HV_User? you;
    public readonly List<HV_User> members = [];

    /// <summary>When the complete list was last read, in seconds since 1970. Older news can't change it.</summary>
    public ulong membersRefreshTimestamp;

    /// <summary>True if the list of members is newer than this time. Events shortly before it count as new, since the reply was on its way for a while.</summary>
    internal bool IsMemberListNewerThan(ulong time) => membersRefreshTimestamp >= time + MaxReplyDelay;

    void InitializeYou(string? role)
    {
        if (you is null && HV_Player.Current is { userName.Length: > 0 } player)
            you = new()
            {
                userName = player.userName, clanId = id, clanName = name,
                clanRole = EnumName.Find<ClanRole>(role) is { } parsedRole and not ClanRole.none ? parsedRole : ClanRole.member,
            };
    }

    /// <summary>Replaces the list of members; <paramref name="users"/> has the names of their roles.</summary>
    public void CopyMembersFrom(OrderedDictionary<BXUser, string?> users)
    {
        if (users.Count == 0)
            return;

        members.Clear();
        foreach (var (user, role) in users)
            Add(HV_User.Create(user, id, name, role)!);

        owner = members.Find(member => member.clanRole == ClanRole.owner) ?? owner;
        if (you != null)
            SetRole(you.userName, you.clanRole);

        activities.MarkMembersUpToDate();
        membersRefreshTimestamp = (ulong)HV_ServerLayer.TimeInSeconds;
    }

    /// <summary>Adds a member, once. Without a role, they keep the one in their record.</summary>
    public void AddMember(BXUser user, ClanRole role)
    {
        if (GetMember(user.attribs.GetValueOrDefault("username")) != null)
            return;

        var member = HV_User.Create(user)!;
        if (role != ClanRole.none)
            member.clanRole = role;

        Add(member);
    }

    void Add(HV_User member)
    {
        members.Add(member);
        memberCount = members.Count;
        if (HV_Player.IsMe(member.userName))
            you = member;
    }

    /// <summary>Changes a member's role, and for the player also their own record.</summary>
    public void SetRole(string? uName, ClanRole role)
    {
        var member = GetMember(uName);
        member?.clanRole = role;
        if (role == ClanRole.owner && member != null)
            owner = member;

        if (you is null || you.userName != uName)
            return;

        you.clanRole = role;
        if (HV_Player.Current is { } player && player.clan == this)
        {
            player.user.clanRole = role;
            player.user.bIsClanOwner = role == ClanRole.owner;
        }
    }

    public void RemoveMember(string? uName)
    {
        if (GetMember(uName) is not { } member)
            return;

        members.Remove(member);
        memberCount = members.Count;
    }

    public HV_User? GetMember(string? uName) => string.IsNullOrEmpty(uName) ? null : members.Find(member => member.userName == uName);

    public int GetCount(ClanRole role) => members.Count(member => member.clanRole == role);

    /// <summary>True if the member is listening to the clan's chat.</summary>
    public bool IsMemberOnline(string uName) => chatChannel is { UserCount: > 0 } && chatChannel.usersOnline.Contains(uName);
}
