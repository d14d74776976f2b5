/*
 * Posts scores to the leaderboard plugin through a HeadlessGame and local services, then reads the
 * global and the friends' board for one asking player. The callbacks are turned into return values
 * by WaitForAnswer, which runs the game until they come. One test looks at order, length and the
 * cache, the other at the pictures that a second local server hands out.
 */
using HVPlugins.Leaderboard;

namespace Kestrova.Tests;

public class UnverifiedLeaderboardTests
{
    [Fact]
    public void The_best_stand_first_and_the_asking_player_last_if_not_among_them()
    {
        using var services = new LocalServices();
        using var ada = new HeadlessGame(services);
        HVPluginsManager.Initialize();
        ada.Run(3);
        LeaderboardPlayerDetail Player(string id, long score) => new(id, null, score, id.ToUpperInvariant(), "DE");
        // Bora's later 250 is accepted, but her 300 stands.
        foreach (var (id, score) in new[] { ("ada", 100), ("bora", 300), ("cem", 200), ("bora", 250) })
            Assert.Equal("True", ada.WaitForAnswer<string>(callback => LeaderboardManager.PostScore(Player(id, score), taken => callback($"{taken}"))));

        string Board(string id, int count) => string.Join(", ", ada.WaitForAnswer<List<LeaderboardPlayerDetail>>(callback =>
            LeaderboardManager.GetLeaderboardFromServer(Player(id, 100), LeaderBoardCategory.GLOBAL, LeaderBoardType.WEEKLY, count, callback))
            .Select(entry => $"{entry.rank} {entry.name} {entry.score}"));
        Assert.Equal("1 BORA 300, 2 CEM 200, 3 ADA 100", Board("ada", 5));
        // The asking player counts towards the length: with two places, Ada takes Cem's. She isn't
        // among the best two, so she has no rank, and a blank stands in its place.
        Assert.Equal("1 BORA 300,  ADA 100", Board("ada", 2));
        services.Restart(meanwhile: () => Assert.Equal("", Board("ada", 2)));
        // The failed request gives an empty list but leaves the two entries of the last good
        // answer in the cache.
        Assert.Equal(2, LeaderboardManager.GetLeaderboardFromCache(LeaderBoardCategory.GLOBAL, LeaderBoardType.WEEKLY).Count);
    }

    [Fact]
    public void Friends_come_with_their_pictures_and_nothing_huge_does()
    {
        using var services = new LocalServices();
        using var ada = new HeadlessGame(services);
        HVPluginsManager.Initialize();
        ada.Run(3);
        using var bitmap = new SkiaSharp.SKBitmap(3, 1);
        var picture = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray();
        // Bora's address gives a plain PNG. Any other gives the same PNG with 1 << 20 = 1,048,576
        // more bytes, so size is what makes the difference.
        using var server = new LocalServer(Game.Current, request => new(request.Path == "/bora" ? picture : [.. picture, .. new byte[1 << 20]]));
        foreach (var id in new[] { "bora", "cem" })
        {
            PersistentDataManager.GetFriends().Add(new() { id = id });
            ada.WaitForAnswer<string>(callback => LeaderboardManager.PostScore(new(id, null, 9, id, "DE", server.Url + id), taken => callback($"{taken}")));
        }

        var board = ada.WaitForAnswer<List<LeaderboardPlayerDetail>>(callback =>
            LeaderboardManager.GetLeaderboardFromServer(new("ada", null, 1, "ada", "DE"), LeaderBoardCategory.FRIENDS, LeaderBoardType.WEEKLY, 5, callback));
        // Bora's picture is 3 pixels wide. Cem's is too large and Ada named none, so both have no
        // image, yet they keep their places on the board.
        Assert.Equal(["bora 3", "cem ", "ada "], board.Select(entry => $"{entry.name} {entry.GetProfileImage()?.Width}"));
    }
}
