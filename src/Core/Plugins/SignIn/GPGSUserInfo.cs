namespace HVPlugins;

/// <summary>Nothing in the game uses this. The player's account of the platform's game services. A server trades the code for the player's tokens, once.</summary>
public sealed record GPGSUserInfo(string DisplayName, string Email, string FamilyName, string GivenName, string Id,
    string Title, string ServerAuthCode)
{
    public override string ToString() => DisplayName;
}
