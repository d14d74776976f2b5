namespace Kestrova;

/// What others see of a player beside their score.
public sealed class UserMetaInfo
{
    public string? userName, profilePicture;
}
