namespace HVPlugins;

/// <summary>Whether an account seems to belong to a real person.</summary>
public enum UserDetectionStatus { LikelyReal, Unknown, Unsupported }

/// <summary>The account that has signed in.</summary>
public sealed class UserInfo
{
    public string userId = "";
    public string email = "";
    public string displayName = "";

    /// <summary>Proves the player to a server.</summary>
    public string idToken = "";
    public string error = "";
    public UserDetectionStatus userDetectionStatus;

    public string? ToJsonString() => HVJsonHelper.Serialize(this);

    /// <summary>The name alone: logs mustn't hold the token.</summary>
    public override string ToString() => displayName;
}
