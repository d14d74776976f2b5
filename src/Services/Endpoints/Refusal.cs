namespace Services;

/// <summary>Why a request isn't done. The caller reads it, and nothing has changed.</summary>
public sealed class Refusal(int code, string name, string message, object? extraData = null) : Exception(message)
{
    public int Code => code;
    public string Name => name;
    public object? ExtraData => extraData;

    /// <summary>
    /// The text for the log, so that an operator knows why a player can't get in. Null for refusals that belong to play, such as that of a price that is
    /// too high.
    /// </summary>
    public string? LogText { get; init; }

    public static Refusal BadRequest(string message) => new(-10001, "E_BAD_REQUEST", message);
    public static Refusal NotAllowed(string message = "This player may not do that.") => new(-10002, "E_NOT_ALLOWED", message);
    public static Refusal NoProfile() => new(-10003, "E_NO_PROFILE", "There is no such player.");
    public static Refusal ProfileExists() => new(-10004, "E_PROFILE_EXISTS", "There is such a player already.");
    public static Refusal ProfileChanged() => new(-10005, "E_PROFILE_CHANGED", "Another machine has changed the profile. Read it again first.");
    public static Refusal NotFound(string message) => new(-10006, "E_NOT_FOUND", message);
    public static Refusal NotEnough() => new(-10007, "E_NOT_ENOUGH", "There is less than the request takes.");
    public static Refusal Limit(string message) => new(-10008, "E_LIMIT", message) { LogText = message };
    public static Refusal TooMuch() => Limit("The request takes too much at once. Ask for less.");
}
