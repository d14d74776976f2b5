namespace Kestrova;

/// <summary>A player's Zuvez account. The token proves it until it expires, in seconds since 1970.</summary>
public sealed record ZuvezAccount(string Id, string Token, long Expiry, string Name = "", string FirstName = "", string LastName = "", string Email = "");
