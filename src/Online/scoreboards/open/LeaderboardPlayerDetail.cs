namespace HVPlugins.Leaderboard;

/// Nothing in the game uses this. A player on one of the open boards. The rank is null if the board doesn't show the player.
public sealed record LeaderboardPlayerDetail(string id, int? rank, long score, string name, string countryCode, string profileImageUrl = "")
{
    /// Null for players without a picture. Friends' pictures are loaded together with their board.
    public Picture? GetProfileImage() => HVImageUtil.GetImageFromUrl(profileImageUrl, highQuality: true, shouldCompress: true);
}
