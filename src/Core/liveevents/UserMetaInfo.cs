namespace Kestrova;

/// What others see of a player beside his score.
public sealed class UserMetaInfo
{
    public string? userName, profilePicture;
}
