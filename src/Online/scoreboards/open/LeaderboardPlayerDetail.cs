namespace HVPlugins.Leaderboard;

/// A player on one of the open boards. One whom the board doesn't show has no rank.
public sealed record LeaderboardPlayerDetail(string id, int? rank, long score, string name, string countryCode, string profileImageUrl = "")
{
    /// None for somebody without one. Those of friends are there when their board is.
    public Picture? GetProfileImage() => HVImageUtil.GetImageFromUrl(profileImageUrl, highQuality: true, shouldCompress: true);
}
