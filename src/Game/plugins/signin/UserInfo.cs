namespace HVPlugins;

public enum UserDetectionStatus { LikelyReal, Unknown, Unsupported }

/// Who has signed in. The token proves it to a server, so it never stands in a log.
public sealed class UserInfo
{
    public string userId = "", email = "", displayName = "", idToken = "", error = "";
    public UserDetectionStatus userDetectionStatus;

    public override string ToString() => displayName;
}
