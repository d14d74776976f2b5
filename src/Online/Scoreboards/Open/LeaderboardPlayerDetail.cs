namespace HVPlugins.Leaderboard;

/// <summary>Nothing in the game uses this. A player on an unverified leaderboard. The rank is null if the board doesn't show the player.</summary>
public sealed record LeaderboardPlayerDetail(string id, int? rank, long score, string name, string countryCode, string profileImageUrl = "")
{
    /// <summary>Null for players without a picture. Friends' pictures are loaded together with their board.</summary>
    public Picture? GetProfileImage() => HVImageUtil.GetImageFromUrl(profileImageUrl, highQuality: true, shouldCompress: true);
}
