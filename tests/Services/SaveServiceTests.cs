using System.IO.Compression;
using System.Text;
using System.Text.Json;

namespace Services.Tests;

/// <summary>No game overwrites progress that it hasn't seen, and nothing that was accepted is lost.</summary>
public sealed class SaveServiceTests : IDisposable
{
    const string OldTokenError = "version_token is old";

    /// <summary>The value of 'saveWord' in data/settings.json.</summary>
    const string SaveWord = "towkitelanternharbourgranitexy";

    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    static string Pack(string player, string token, int time, string secretWord = SaveWord)
    {
        var save = $"<?xml version=\"1.0\"?><PlayerData><cash>{time}</cash><versionToken>{token}</versionToken><lastSavedTime>{time}</lastSavedTime></PlayerData>";
        var json = JsonSerializer.Serialize(new { data = new Dictionary<string, string> { ["player_data_" + player] = save }, secret_word = secretWord });
        var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal))
            zip.Write(Encoding.UTF8.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(json))));

        return "sv2" + Convert.ToBase64String(packed.ToArray());
    }

    static async Task<string> Save(PlayerClient client, string token, int time)
    {
        var reply = await client.CallGameService("game/player/save_game/", ("game_state", Pack(client.Id, token, time)));
        return reply.TryGetProperty("version_token", out var next) ? next.GetString()! : PlayerClient.GetReason(reply);
    }

    static async Task<string> Load(PlayerClient client) =>
        (await client.CallGameService("game/player/load_game/")).TryGetProperty("game_content", out var content) ? content.GetString()! : "";

    static async Task<bool> Matches(PlayerClient client, string token) =>
        (await client.CallGameService("game/player/match_version/", ("version_token", token))).GetProperty("is_matched").GetBoolean();

    [Fact]
    public async Task Two_devices_see_each_other_before_they_save()
    {
        using var phone = await PlayerClient.CreateGuest(services.Url);
        using var desk = new PlayerClient(services.Url);
        await desk.LogIn(phone.Installation, phone.Secret);

        var first = await Save(phone, "1", 10);
        var second = await Save(phone, "1", 20);   // still the old token, as the reply to the first save was lost
        Assert.Equal(OldTokenError, await Save(phone, first, 30));   // the token of older files, as after restoring a backup
        Assert.Equal(Pack(phone.Id, "1", 20), await Load(phone));

        Assert.False(await Matches(desk, first));
        Assert.Equal(OldTokenError, await Save(desk, first, 30));
        Assert.True(await Matches(desk, second));
        var third = await Save(desk, second, 40);
        Assert.Equal(OldTokenError, await Save(phone, second, 50));
        services.Restart();
        Assert.Equal(Pack(desk.Id, second, 40), await Load(phone));
        Assert.NotEqual(OldTokenError, await Save(phone, third, 60));
    }

    /// <summary>
    /// A game appends a fingerprint of each save that it sends to the version token. If the reply is lost, the services see by it which states of
    /// the game come after the save, and which are older.
    /// </summary>
    [Fact]
    public async Task What_was_there_before_a_save_is_told_from_what_came_after_it()
    {
        using var ada = await PlayerClient.CreateGuest(services.Url);
        await Save(ada, "1 a", 10);
        var token = await Save(ada, "1 a b", 20);   // still without a new token, as the reply to the first save was lost
        foreach (var (knownToken, goesOn) in new[] { ("1", false), ("1 a", false), ("1 a b", true), (token, true), (token + " c", true), ("1 a bc", false) })
            Assert.Equal(goesOn, await Matches(ada, knownToken));

        foreach (var knownToken in new[] { "1 c", "1 a", "1 a c" })
            Assert.Equal(OldTokenError, await Save(ada, knownToken, 30));

        Assert.Equal(Pack(ada.Id, "1 a b", 20), await Load(ada));
        Assert.NotEqual(OldTokenError, await Save(ada, "1 a b c", 30));
    }

    [Fact]
    public async Task What_is_no_save_of_the_player_changes_nothing()
    {
        using var ada = await PlayerClient.CreateGuest(services.Url);
        await Save(ada, "1", 10);
        var bomb = new MemoryStream();
        using (var zip = new ZLibStream(bomb, CompressionLevel.SmallestSize))
            zip.Write(new byte[64 << 20]);

        foreach (var state in new[]
        {
            "", "sv2", "sv2!", "sv2AAAA", Pack("somebody", "1", 20), Pack(ada.Id, "1", 20, "anotherword"), Pack(ada.Id, "<", 20),
            "sv2" + Convert.ToBase64String(bomb.ToArray()),
        })
            Assert.Equal("The save can't be read", PlayerClient.GetReason(await ada.CallGameService("game/player/save_game/", ("game_state", state))));

        Assert.Equal(Pack(ada.Id, "1", 10), await Load(ada));
    }
}
