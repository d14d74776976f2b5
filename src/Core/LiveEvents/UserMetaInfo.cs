namespace Kestrova;

/// <summary>What others see of a player beside their score.</summary>
public sealed class UserMetaInfo
{
    public string? userName;
    public string? profilePicture;
}
