namespace Services;

/// For whom the store works: an address, and the login that a request names, which nobody has checked yet.
public sealed record Sender(string Address, string Login = "")
{
    public static readonly Sender Services = new("");

    public bool IsStranger => Address != "";

    public override string ToString() => $"{Address} {Login}";
}
