namespace Services;

/// <summary>What a member of a clan may do.</summary>
public sealed record Role(string Name, string Description, int Rank, string[] Rights)
{
    public const string Owner = "owner";
    public const string CoLeader = "co_leader";
    public const string Member = "member";
    public const string Rookie = "rookie";

    public static readonly string[] AllRights =
    [
        "update_attribs", "invite", "inventory_credit", "inventory_debit", "dissolve_group", "initiate_event", "update_group_message", "demote",
        "promote", "kick", "donate", "ask_donate",
    ];

    /// <summary>The highest role first.</summary>
    public static readonly Role[] All =
    [
        new(Owner, "Founded the clan, or leads it now", 3, AllRights),
        new(CoLeader, "Leads it together with the owner", 2, [.. AllRights.Except(["dissolve_group"])]),
        new(Member, "Belongs to it", 1, ["donate", "ask_donate", "inventory_credit", "initiate_event"]),
        new(Rookie, "Has just come", 0, ["donate", "ask_donate"]),
    ];

    public static Role Parse(string? name) => All.FirstOrDefault(role => role.Name == name)
        ?? throw GroupRefusal.BadValue($"A role must be one of {string.Join(", ", All.Select(role => role.Name))}.");

    public object Show() => new { name = Name, description = Description, perms = Rights, conditions = new { } };
}
