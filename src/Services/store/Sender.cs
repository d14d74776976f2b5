namespace Services;

/// For whom the store works: an address, and the login that the request names, which nobody has checked yet. The services' own work has
/// neither.
public readonly record struct Sender(string? Address, string Login = "")
{
    public bool IsStranger => Address is { Length: > 0 };
}
