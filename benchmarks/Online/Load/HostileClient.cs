using System.Net.Sockets;
using System.Text;
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// An attacker who sends wrong lengths, types, nesting and sizes, other players' ids, and forged sessions.
/// <paramref name="knownIds"/> has valid ids, with which requests get further. The requests are written by hand, since client libraries refuse to send such things.
/// </summary>
public sealed class HostileClient(string url, IReadOnlyList<string> routes, PlayerClient self, string victim, string[] knownIds, int seed)
{
    const int VersionNotSupported = 505;

    /// <summary>Long, since the services may run on a busy machine.</summary>
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(5);

    /// <summary>For requests that announce more than they send: the services wait for the rest.</summary>
    static readonly TimeSpan incompleteTimeout = TimeSpan.FromSeconds(1);

    static readonly string deepJson = new('[', 5000);
    static readonly string longText = new('x', 300_000);
    static readonly string nestedJson = string.Concat(Enumerable.Repeat("{\"a\":", 60)) + 1 + new string('}', 60);

    static readonly string[] names =
    [
        "user_id", "skey", "uid", "game_state", "version_token", "scoreboard", "score", "meta", "friends", "to", "data", "gift_id", "op", "table", "value", "path",
        "index", "attrib:name", "attrib:username", "attrib:id", "query", "password", "gold", "x11", "league_id", "states", "checksum", "keys", "start", "limit",
        "mode", "id", "caller", "lb_id", "type", "oppn:mode", "oppn:id", "my_score", "oppn_score", "result", "custom:a", "custom:from", "compare", "delta",
        "friends", "req_id", "friend:mode", "friend:id", "reply", "items", "request_from", "users", "request_id", "resp", "units", "target_type", "target_id",
        "attribs", "resources", "item_ids", "msg", "extra_data", "name", "membership", "attributes", "requests", "role", "user:mode", "user:id", "target_role",
        "since", "timeout", "sess_id", "status", "sessions", "action", "send_notification", "user.attrib.a' OR 1=1 --", "facebook_id", "access_token", "gameId",
    ];

    /// <summary>A packed save with elements inside elements, which never end.</summary>
    readonly string save = CreateSave(self.Id, string.Concat(Enumerable.Repeat("<a>", 200)));

    readonly Random random = new(seed);

    /// <summary>All routes except those that delete the attacker's account or log out, since that would end the attack.</summary>
    readonly List<string> routes = [.. routes.Where(route => !route.EndsWith("user/delete/") && !route.EndsWith("/logout"))];
    TcpClient? tcp;

    /// <summary>Requests that caused an error instead of a refusal, or were never answered.</summary>
    public List<string> Faults { get; } = [];

    public int AnsweredCount { get; private set; }

    string[] Values =>
    [
        "", "0", "1", "-1", "+5", "1e400", "NaN", "99999999999999999999", "null", "true", "{}", "[]", "[1,2]", "[null]", "{\"a\":null}",
        "\"\\ud800\"", "{\"a\":\"\\ud800\"}", "{\"\\ud800\":1}", nestedJson, "[\"\\u0000\"]",
        "'; DROP TABLE player; --", "%00", "\u0001", "../../etc/passwd", "\ud83d\ude00", victim, self.Id, self.SessionKey, "username", "clan", "union", "groups:clan", "win",
        $"[{{\"mode\":\"username\",\"id\":\"{victim}\"}}]", "[{\"key\":\"a\",\"value\":1}]", "[{\"accept\":true,\"request_ids\":[\"x\"]}]",
        "[{\"item\":{\"item\":\"3f2a9d1c5b7e4f60a8c1d2e3f4a5b602\",\"quantity\":-5}}]", "3f2a9d1c5b7e4f60a8c1d2e3f4a5b602", "00000000000000000000000000000000",
        random.Next(20) == 0 ? deepJson : "x", random.Next(50) == 0 ? longText : "y", save, .. knownIds, .. knownIds,
    ];

    public static string CreateSave(string player, string content) =>
        "sv2" + PluginEncoding.ToBase64(PluginEncoding.Zip(PluginEncoding.ToBytes(PluginEncoding.ToBase64(PluginEncoding.ToBytes(
            $$$"""{"data":{"player_data_{{{player}}}":"{{{content}}}"},"secret_word":"towkitelanternharbourgranitexy"}""")))));

    T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>The paths of all requests that the services know.</summary>
    public static List<string> FindRoutes()
    {
        var folder = Directory.CreateTempSubdirectory("services").FullName;
        var service = Service.Start(new() { Address = "127.0.0.1:0", Folder = folder }).Result;
        var routes = service.Routes.ToList();
        service.DisposeAsync().AsTask().Wait();
        Directory.Delete(folder, recursive: true);
        return routes;
    }

    public async Task Attack(int requests)
    {
        for (var i = 0; i < requests; i++)
        {
            var isWhole = random.Next(300) != 0;
            var request = random.Next(50) == 0 ? CreateGarbage() : CreateRequest(Pick(routes), isWhole);
            try
            {
                var status = await Exchange(request, isWhole ? timeout : incompleteTimeout);
                AnsweredCount++;
                if (status is >= 500 and not VersionNotSupported)
                    Faults.Add($"{status} {FormatRequest(request)}");
            }
            catch (OperationCanceledException)
            {
                Drop();
                if (isWhole)
                    Faults.Add($"No answer: {FormatRequest(request)}");
            }
            catch (Exception problem) when (problem is IOException or SocketException)
            {
                Drop();   // the services have closed the connection, as they should
            }

            if (!isWhole)
                Drop();   // the services would take the next request for the rest of this one
        }

        Drop();
    }

    void Drop()
    {
        tcp?.Dispose();
        tcp = null;
    }

    static string FormatRequest(byte[] request) => Encoding.UTF8.GetString(request.AsSpan(0, Math.Min(request.Length, 600))).Replace("\r\n", " | ");

    byte[] CreateGarbage()
    {
        var bytes = new byte[random.Next(1, 3000)];
        random.NextBytes(bytes);
        return [.. "POST /"u8, .. bytes, .. "\r\n\r\n"u8];
    }

    byte[] CreateRequest(string route, bool isWhole)
    {
        var method = route.Split(' ')[0];
        var path = route.Split(' ')[1];
        if (path == "/" + ConnectedGames.Path)
            path = "/";   // that request is never answered completely

        var address = string.Join('/', path.Split('/').Select(piece => piece switch
        {
            "{app}" => random.Next(20) == 0 ? "other" : "kestrova",
            "{idKind}" => random.Next(5) == 0 ? Escape(Pick(Values)) : "username",
            "{id}" => Pick([self.Id, self.Id, victim, Escape(Pick(Values))]),
            ['{', ..] => Escape(Pick(Values)),
            _ => piece,
        }));
        var fields = string.Join('&', names.Where(_ => random.Next(3) > 0).Select(name => $"{Escape(name)}={Escape(Pick(Values))}"));
        var login = path.StartsWith("/v1") ? "" : $"&user_id={Pick([self.Id, self.Id, victim])}&skey={Pick([self.SessionKey, "forged"])}";
        var form = $"secret_key=kestrova-valley&{fields}{login}";
        var body = method == "POST" ? CreateBody(form) : "";
        var bytes = Encoding.UTF8.GetBytes(body);
        var length = isWhole ? bytes.Length : bytes.Length + random.Next(5_000_000);
        var head = $"{method} {address}{(method == "POST" ? "" : "?" + form)} HTTP/1.1\r\nHost: localhost\r\nContent-Length: {length}\r\n"
            + $"Installation-Secret: {Pick([self.Secret, "x"])}\r\nRequest-Id: {random.Next(100)}\r\n"
            + $"Cookie: visit={Pick([self.BackendCookie, self.BackendCookie, "forged"])}\r\n\r\n";
        return [.. Encoding.UTF8.GetBytes(head), .. bytes];
    }

    string CreateBody(string form) => random.Next(10) switch
    {
        0 => Pick(Values),
        1 => $"{{\"gameId\":{Pick(["1", "\"kestrova-android\"", deepJson])}}}",
        _ => form,
    };

    static string Escape(string text) => text.Length > 2000 ? text : Uri.EscapeDataString(text.Replace('\ud800', '?'));

    async Task<int> Exchange(byte[] request, TimeSpan exchangeTimeout)
    {
        using var end = new CancellationTokenSource(exchangeTimeout);
        if (tcp == null)
        {
            tcp = new();
            await tcp.ConnectAsync(new Uri(url).Host, new Uri(url).Port, end.Token);
        }

        var stream = tcp.GetStream();
        await stream.WriteAsync(request, end.Token);
        return await Read(stream, end.Token);
    }

    /// <summary>Reads the whole reply. Returns its status.</summary>
    async Task<int> Read(Stream stream, CancellationToken end)
    {
        var buffer = new byte[64 * 1024];
        var size = 0;
        var head = -1;
        while (head < 0)
        {
            var byteCount = await stream.ReadAsync(buffer.AsMemory(size), end);
            if (byteCount == 0 || size + byteCount == buffer.Length)
                throw new IOException("Closed");

            size += byteCount;
            head = buffer.AsSpan(0, size).IndexOf("\r\n\r\n"u8);
        }

        var lines = Encoding.ASCII.GetString(buffer, 0, head).Split("\r\n");
        var length = lines.Select(line => line.Split(": ")).Where(line => line is ["Content-Length", _]).Select(line => int.Parse(line[1])).FirstOrDefault();
        var bytesLeft = length - (size - head - 4);
        while (bytesLeft > 0)
        {
            var got = await stream.ReadAsync(buffer.AsMemory(0, Math.Min(bytesLeft, buffer.Length)), end);
            if (got == 0)
                throw new IOException("Closed");

            bytesLeft -= got;
        }

        if (lines.Contains("Connection: close"))
            Drop();

        return lines[0].Split(' ') is ["HTTP/1.1", var status, ..] ? int.Parse(status) : throw new IOException("Out of step");
    }
}
