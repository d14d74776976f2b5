using System.Net.WebSockets;
using System.Text.Json;
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// Thirty players behind one address who do the same at the same moment: they log in, save, fly, type a room's code, and join matches, five to
/// a room. One of each five mistypes the code first.
/// </summary>
public sealed class SchoolClass(string url, string address)
{
    public const int Pupils = 30;

    const int RoomSize = 5;
    const int SaveLength = 23_000;

    readonly GameSettings settings = new(new ServiceOptions().Data);
    PlayerClient[]? knownPlayers;

    /// <summary>Registers the pupils in advance. Without this, they begin as new players.</summary>
    public async Task Register() => knownPlayers = await Task.WhenAll(Enumerable.Range(0, Pupils).Select(_ => PlayerClient.CreatePlayer(url, address: address)));

    /// <summary>Lets all of them play. Returns what the services refused to any of them.</summary>
    public async Task<List<string>> PlayAndCollectRefusals()
    {
        using var teacher = new PlayerClient(url) { Address = address };
        var rooms = await Task.WhenAll(Enumerable.Range(0, Pupils / RoomSize).Select(async _ =>
            PlayerClient.RoomCodePrefix + (await teacher.Post("UniqueRoom/v1/getRoomCode", ("gameKey", settings["roomCodeKey"]))).GetProperty("room_code").GetString()));
        var refusalsByPupil = await Task.WhenAll(Enumerable.Range(0, Pupils).Select(i => LogInAndPlay(knownPlayers?[i], rooms[i / RoomSize], mistypes: i % RoomSize == 0)));
        return [.. refusalsByPupil.SelectMany(refusals => refusals)];
    }

    async Task<List<string>> LogInAndPlay(PlayerClient? knownPlayer, string room, bool mistypes)
    {
        try
        {
            using var pupil = knownPlayer ?? await PlayerClient.CreatePlayer(url, address: address);
            if (knownPlayer != null)
                await pupil.LogInToBackend();   // a game keeps its login, and logs in anew only to the backend

            return await Play(pupil, room, mistypes);
        }
        catch (Exception problem) when (problem is InvalidOperationException or KeyNotFoundException or IOException or WebSocketException)
        {
            return [problem.Message];   // no login, or no connection to the rooms
        }
    }

    async Task<List<string>> Play(PlayerClient pupil, string room, bool mistypes)
    {
        var saved = Save(pupil);
        var flown = pupil.CallBackend("POST session/{me}/new_completed", ("oppn:mode", "username"), ("oppn:id", "Bot_00"), ("my_score", "5"));
        if (mistypes)
            await RedeemGiftCode(pupil, "KESTROWA");

        using var socket = await LeanRoomSocket.Connect(url, address, pupil.Id);
        if (mistypes)
            await Join(socket, pupil, room[..^6] + "000000");

        var account = pupil.Post("account/new", ("name", "Pupil " + pupil.Id), ("password", "correct horse"));
        var code = RedeemGiftCode(pupil, "KESTROVA");
        var seat = Join(socket, pupil, room);
        (string Expected, string Text)[] answers =
        [
            ("true", $"{await saved}"), ("\"ok\"", $"{await flown}"), ("access_token", $"{await account}"), ("kit_guard", await code), ("\"joined\"", await seat),
        ];
        return [.. answers.Where(answer => !answer.Text.Contains(answer.Expected)).Select(answer => answer.Text)];
    }

    Task<JsonElement> Save(PlayerClient pupil) =>
        pupil.CallGameService("game/player/save_game/", ("game_state", CreateSave(settings, pupil.Id, versionToken: "1")));

    /// <summary>A save that continues the one whose reply had this token.</summary>
    internal static string CreateSave(GameSettings settings, string player, string versionToken)
    {
        var progress = new Dictionary<string, string>
        {
            ["player_data_" + player] = $"<a><versionToken>{versionToken}</versionToken><b>{new string('x', SaveLength)}</b></a>",
        };
        return Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(new { data = progress, secret_word = settings["saveWord"] }));
    }

    async Task<string> RedeemGiftCode(PlayerClient pupil, string code)
    {
        var cipher = new PluginEncoding(settings["qrCipherKey"], settings["qrCipherVector"]);
        var requestBody = new { code, uniqueId = pupil.Installation, gameId = settings["appId"] + "-android" };
        var reply = await pupil.PostJson("codes/qr",
            JsonSerializer.Serialize(new { data = PluginEncoding.ToBase64(cipher.Encrypt(JsonSerializer.SerializeToUtf8Bytes(requestBody))) }));
        return reply == "" ? "no answer" : cipher.Decrypt(reply);
    }

    static async Task<string> Join(WebSocket socket, PlayerClient pupil, string room)
    {
        await socket.Send($$$"""{"t":"join","room":"{{{room}}}","max":5,"visible":false,"hold":120000,"empty":60000,"p":{},"login":"{{{pupil.SessionKey}}}"}""");
        return await socket.Receive("joined", "refused") ?? "thrown out";
    }
}
