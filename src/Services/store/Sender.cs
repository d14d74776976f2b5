namespace Services;

/// For whom the store works: an address, the login that a request names, which nobody has checked yet, and the kind of the request.
public sealed record Sender(string Address, string Login = "", string Kind = "")
{
    public static readonly Sender Services = new("", Kind: "services");

    /// The player who is logged in, and whether they came less than a day ago. Known once a change has run; 'DiskBudget' counts by it.
    public (string Id, bool IsNew) Player { get; set; } = (Login, true);

    public bool IsStranger => Address != "";

    public override string ToString() => $"{Address} {Login}";
}
