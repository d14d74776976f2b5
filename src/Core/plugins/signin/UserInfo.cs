namespace HVPlugins;

public enum UserDetectionStatus { LikelyReal, Unknown, Unsupported }

/// The account that has signed in.
public sealed class UserInfo
{
    /// The token proves the player to a server.
    public string userId = "", email = "", displayName = "", idToken = "", error = "";
    public UserDetectionStatus userDetectionStatus;

    public string? ToJsonString() => HVJsonHelper.Serialize(this);

    /// The name alone: logs mustn't hold the token.
    public override string ToString() => displayName;
}
