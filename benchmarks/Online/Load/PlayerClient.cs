using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Kestrova.Benchmarks.Online;

/// <summary>A player's client for tests and benchmarks: an installation with its login, and the backend's cookie.</summary>
public sealed class PlayerClient : IDisposable
{
    /// <summary>What the game puts before the services' six digits of a room's code: the region (6), a separator (1) and the number of seats (5).</summary>
    internal const string RoomCodePrefix = "615";

    /// <summary>Long, since the services may run on a busy machine.</summary>
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(5);

    readonly HttpClient http;

    public readonly string Installation = Guid.NewGuid().ToString("N");
    public readonly string Secret = Guid.NewGuid().ToString("N");
    public string Id = "";
    public string SessionKey = "";

    readonly CookieContainer cookies = new();

    /// <summary>A client without a login.</summary>
    public PlayerClient(string url) => http = new(new HttpClientHandler { CookieContainer = cookies }) { BaseAddress = new(url), Timeout = timeout };

    /// <summary>The value of the cookie that a login to the backend has set; empty before the first one.</summary>
    public string BackendCookie => cookies.GetCookies(http.BaseAddress!)["visit"]?.Value ?? "";

    /// <summary>The player's address, as a proxy would report it.</summary>
    public string Address
    {
        set
        {
            http.DefaultRequestHeaders.Remove("X-Forwarded-For");
            http.DefaultRequestHeaders.Add("X-Forwarded-For", value);
        }
    }

    public void Dispose() => http.Dispose();

    public static async Task<PlayerClient> CreateGuest(string url, string address = "")
    {
        var client = new PlayerClient(url) { Address = address };
        await client.LogIn();
        return client;
    }

    /// <summary>Logs in as a guest, and creates a profile.</summary>
    public static async Task<PlayerClient> CreatePlayer(string url, string name = "", string address = "")
    {
        var client = await CreateGuest(url, address);
        RequireSuccess(await client.CallBackend($"POST profile/username/{client.Id}/new", ("attrib:name", name), ("password", client.SessionKey)));
        return client;
    }

    /// <summary>Logs in to the backend again, with the existing profile.</summary>
    public async Task LogInToBackend() => RequireSuccess(await CallBackend("POST profile/{me}/login", ("password", SessionKey)));

    public Task LogIn() => LogIn(Installation, Secret);

    public async Task LogIn(string installation, string secret)
    {
        http.DefaultRequestHeaders.Remove("Installation-Secret");
        http.DefaultRequestHeaders.Add("Installation-Secret", secret);
        var reply = RequireSuccess(await CallGameService("user/login/unregistered/", ("uid", "K4_" + installation)));
        Id = reply.GetProperty("user_id").GetString()!;
        SessionKey = reply.GetProperty("skey").GetString()!;
    }

    /// <summary>Sends a request to the game's own service, with the player's key if there is one.</summary>
    public Task<JsonElement> CallGameService(string path, params (string, string)[] fields) =>
        Send(HttpMethod.Post, path, SessionKey == "" ? fields : [.. fields, ("user_id", Id), ("skey", SessionKey)]);

    public Task<JsonElement> Post(string path, params (string, string)[] fields) => Send(HttpMethod.Post, path, fields);

    /// <summary>Sends a request in the plugins' format. Returns an empty text for a refusal.</summary>
    public async Task<string> PostJson(string path, string body)
    {
        using var reply = await http.PostAsync(path, new StringContent(body));
        return await reply.Content.ReadAsStringAsync();
    }

    /// <summary>Sends a request to the backend, such as "GET timer/current_time". {me} stands for the player.</summary>
    public Task<JsonElement> CallBackend(string call, params (string, string)[] fields) => CallBackend(null, call, fields);

    public Task<JsonElement> CallBackend(string? requestId, string call, params (string, string)[] fields)
    {
        var method = call.Split(' ')[0];
        var path = call.Split(' ')[1].Replace("{me}", "username/" + Id);
        return Send(new(method), "v1/app/kestrova/" + path, [("secret_key", "kestrova-valley"), .. fields], requestId);
    }

    /// <summary>Founds a clan, and returns its id.</summary>
    public async Task<string> CreateClan(string name, params (string, string)[] fields) =>
        RequireSuccess(await CallBackend("POST groups/clan/user/{me}/new", [("name", name), .. fields])).GetProperty("clan").GetProperty("id").GetString()!;

    /// <summary>Where the chat is, and how the player logs in there.</summary>
    public async Task<(IPEndPoint Server, string Password, string Nick)> AskForChat()
    {
        var connection = RequireSuccess(await CallBackend("GET chat/user/{me}/join")).GetProperty("connect");
        var auth = connection.GetProperty("auth");
        return (IPEndPoint.Parse(connection.GetProperty("server").GetString()!), auth.GetProperty("password").GetString()!, auth.GetProperty("nick").GetString()!);
    }

    /// <summary>Stores a text of this length under each key.</summary>
    public Task<JsonElement> StoreTexts(IEnumerable<int> keys, int length, string? requestId = null, char letter = 'x')
    {
        var texts = JsonSerializer.Serialize(keys.Select(key => new { key = $"{key}", value = new string(letter, length) }));
        return CallBackend(requestId, "POST storage/{me}/latest", ("states", texts), ("checksum", Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(texts)))));
    }

    /// <summary>Sends the game's progress, as slowly as a bad connection does.</summary>
    public async Task<JsonElement> Save(string content, TimeSpan duration)
    {
        var body = await new FormUrlEncodedContent([new("user_id", Id), new("skey", SessionKey), new("game_state", content)]).ReadAsByteArrayAsync();
        using var reply = await http.PostAsync("game/player/save_game/", new SlowContent(body, duration));
        return JsonElement.Parse(await reply.Content.ReadAsStringAsync());
    }

    sealed class SlowContent(byte[] body, TimeSpan duration) : HttpContent
    {
        const int Parts = 10;

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            foreach (var part in body.Chunk(body.Length / Parts + 1))
            {
                await stream.WriteAsync(part);
                await stream.FlushAsync();
                await Task.Delay(duration / Parts);
            }
        }

        protected override bool TryComputeLength(out long length)
        {
            length = body.Length;
            return true;
        }
    }

    async Task<JsonElement> Send(HttpMethod method, string path, (string, string)[] fields, string? requestId = null)
    {
        var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Item1, field.Item2)));
        var request = method == HttpMethod.Post
            ? new HttpRequestMessage(method, path) { Content = form }
            : new(method, $"{path}?{await form.ReadAsStringAsync()}");
        if (requestId != null)
            request.Headers.Add("Request-Id", requestId);

        using var reply = await http.SendAsync(request);
        var text = await reply.Content.ReadAsStringAsync();
        return (int)reply.StatusCode < 500 ? JsonElement.Parse(text) : throw new InvalidOperationException($"{request.RequestUri}: {(int)reply.StatusCode} {text}");
    }

    /// <summary>Returns the reply; throws if it is a refusal.</summary>
    public static JsonElement RequireSuccess(JsonElement reply) => IsOk(reply) ? reply : throw new InvalidOperationException(reply.ToString());

    /// <summary>The backend replies with a status, the game's own service with a success.</summary>
    static bool IsOk(JsonElement reply)
    {
        if (reply.TryGetProperty("status", out var status))
            return status.GetString() == "ok";

        return reply.TryGetProperty("success", out var success) && success.GetBoolean();
    }

    /// <summary>The code of a refusal; 0 for a success.</summary>
    public static int GetErrorCode(JsonElement reply) => reply.TryGetProperty("error", out var error) ? error.GetProperty("code").GetInt32() : 0;

    /// <summary>The reason of a refusal by the game's own service; empty for a success.</summary>
    public static string GetReason(JsonElement reply) => reply.TryGetProperty("reason", out var reason) ? reason.GetString()! : "";
}
