using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Services;

/// <summary>
/// What the game asks for at each start: its variables, the data files that differ from the shipped ones, the country, rates of
/// currencies.
/// </summary>
static class Configuration
{
    const string ShippedVariablesPath = "HalvernGamesData/game_variable_api_files/game_variable_android.json";

    sealed record Changes(int version, JsonObject variables, JsonElement[] files);

    public static void Map(PluginEndpoints endpoints, WebApplication app, ServiceContext context)
    {
        var changes = new Lazy<Changes>(() => context.Data.Read<Changes>("config.json"));
        var shipped = new Lazy<JsonObject>(() => JsonNode.Parse(context.Data.ReadGameFile(ShippedVariablesPath))!["gameVariables"]!.AsObject());
        endpoints.Get("config", call =>
        {
            endpoints.CheckGame(call.Fields["gameId"]);
            return endpoints.Encrypt(new
            {
                status = "ok",
                gameVariableVersion = changes.Value.version,
                cohortId = 0,
                gameVariables = MergeVariables(shipped.Value, changes.Value.variables, call.Fields["buildVersion"] ?? ""),
                changes.Value.files,
            });
        });
        endpoints.Get("rates", _ => PluginEndpoints.Compress(context.Data.Read<JsonElement[]>("rates.json")));

        var names = new Lazy<Dictionary<string, string>>(() => context.Data.ReadTable("countries.tsv").ToDictionary(row => row[0], row => row[1]));
        app.MapMethods("/country", ["GET", "HEAD"], http =>
        {
            var code = GetCountry(http, context.Settings["countryHeader"]);
            http.Response.Headers["country_code"] = names.Value.ContainsKey(code) ? code : "ZZ";
            http.Response.Headers["country_name"] = names.Value.GetValueOrDefault(code, "Unknown");
            return Task.CompletedTask;
        });
        app.MapMethods("/files/{**name}", ["GET", "HEAD"], http => Send(http, context.Data.PathOf("files"), context.UnreadReplyQuota));
        app.MapMethods("/pictures/{**name}", ["GET", "HEAD"], http => Send(http, context.Data.PathOf("pictures"), context.UnreadReplyQuota));
    }

    /// <summary>
    /// All variables, the shipped ones too: other versions of the game may forget theirs once they get any. Offers are shown only if 'GAME_VERSION' is
    /// the game's own build.
    /// </summary>
    static JsonObject MergeVariables(JsonObject shipped, JsonObject changes, string build)
    {
        var all = shipped.DeepClone().AsObject();
        foreach (var (name, value) in changes)
            all[name] = value?.DeepClone();

        all["GAME_VERSION"] = build.Length <= 20 ? build : "";
        return all;
    }

    /// <summary>The country's code, as a proxy in front tells it, or else this machine's.</summary>
    static string GetCountry(HttpContext http, string header)
    {
        var country = header == "" ? "" : http.Request.Headers[header].ToString();
        if (country == "")
        {
            var locale = Environment.GetEnvironmentVariable("LC_ALL") ?? Environment.GetEnvironmentVariable("LANG") ?? "";   // such as "de_AT.UTF-8"
            country = locale.Split('.')[0].Split('_').ElementAtOrDefault(1) ?? "";
        }

        return country.ToUpperInvariant();
    }

    /// <summary>Sends a file of the folder. By the ETag the game knows files that it has seen, so the ETag depends on address and content.</summary>
    static async Task Send(HttpContext http, string folder, AddressQuota unreadReplyQuota)
    {
        var path = Path.GetFullPath(Path.Combine(folder, (string?)http.Request.RouteValues["name"] ?? ""));
        if (!path.StartsWith(Path.GetFullPath(folder) + Path.DirectorySeparatorChar) || !File.Exists(path))
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        var bytes = await File.ReadAllBytesAsync(path);
        http.Response.Headers.ETag = $"\"{Secret.Digest(http.Request.Path + Convert.ToHexString(SHA256.HashData(bytes)))[..32]}\"";
        http.Response.ContentType = Path.GetExtension(path) switch { ".png" => "image/png", ".jpg" => "image/jpeg", _ => "application/octet-stream" };
        http.Response.ContentLength = bytes.Length;
        if (http.Request.Method != HttpMethods.Head)
            await Reply.Send(http, bytes, unreadReplyQuota);
    }
}
