namespace HVPlugins;

public enum UserDetectionStatus { LikelyReal, Unknown, Unsupported }

/// <summary>The account that has signed in.</summary>
public sealed class UserInfo
{
    /// <summary>The token proves the player to a server.</summary>
    public string userId = "", email = "", displayName = "", idToken = "", error = "";
    public UserDetectionStatus userDetectionStatus;

    public string? ToJsonString() => HVJsonHelper.Serialize(this);

    /// <summary>The name alone: logs mustn't hold the token.</summary>
    public override string ToString() => displayName;
}
