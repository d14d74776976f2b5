namespace Services;

/// <summary>The sender of work for the store: an address, the login that the request names (not checked yet), and the kind of the request.</summary>
public sealed record Sender(string Address, string Login = "", string Kind = "")
{
    public static readonly Sender Services = new("", Kind: "services");

    /// <summary>The player who is logged in, and whether they came less than a day ago. Known once a change has run; <see cref="DiskBudget"/> counts by it.</summary>
    public (string Id, bool IsNew) Player { get; set; } = (Login, true);

    public bool IsExternal => Address != "";

    public override string ToString() => $"{Address} {Login}";
}
