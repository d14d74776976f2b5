namespace Services;

/// For whom the store works: an address, and the login that a request names, which nobody has checked yet.
public sealed record Sender(string Address, string Login = "")
{
    public static readonly Sender Services = new("");

    /// The player who is logged in, and whether they came less than a day ago. Known once a change has run; 'DiskBudget' counts by it.
    public (string Id, bool IsNew) Player { get; set; } = (Login, true);

    public bool IsStranger => Address != "";

    public override string ToString() => $"{Address} {Login}";
}
