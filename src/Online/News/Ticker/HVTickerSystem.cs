using Lines = System.Collections.Generic.Dictionary<string, HVPlugins.TickerData>;
using Posts = System.Collections.Generic.Dictionary<string, HVPlugins.TickerUserData>;

namespace HVPlugins;

/// <summary>
/// Nothing in the game uses this. Short messages between players. Each is shown once, the oldest first, unless it is too old. Posts that failed are
/// sent again with the next one.
/// </summary>
public static class HVTickerSystem
{
    const string LogPrefix = "HVTickerSystem->>";
    const int Timeout = 20;

    /// <summary>More messages are fetched when only this many are left.</summary>
    const int RefreshThreshold = 2;
    const int MaxPosts = 20;

    static string Folder => HVEngineManager.GetHVPluginsDataFolderPath() + "/TickerSystem/";
    static string LinesFile => Folder + "ticker_messages.txt";
    static string PostsFile => Folder + "ticker_messages_not_sent.txt";
    static string ShownFile => Folder + "ticker_messages_shown_already.txt";

    static int ValidHours => GameBalancingPlugin.GetVariableValue("TICKER_MESSAGE_VALID_TIME_IN_HOURS", 24);

    /// <summary>A setting of 0 or less turns fetching off; a positive number has no effect.</summary>
    static bool IsRefreshAllowed => GameBalancingPlugin.GetVariableValue("TICKER_UNSUCCESSFUL_SERVER_REQUEST_COUNT", 3) > 0;
    static int MaxLines => Util.ConvertStringToInt(PluginsManager.GetVariableValue("HV_TICKER_MSG_MAX_ROW_COUNT"), 20);

    /// <summary>Calls back with the next message, or an empty text, and fetches more when few are left.</summary>
    public static void GetTickerMessage(Action<string>? callback)
    {
        var lines = WithoutOld(ReadAllTickerMessage());
        var text = "";
        if (lines.Count > 0)
        {
            var (key, next) = lines.MinBy(line => line.Value.TimeStamp);
            text = HVJsonHelper.Deserialize<TickerUserData>(next.data)?.data ?? "";
            var shown = Read<Dictionary<string, string>>(ShownFile);
            shown[key] = key;
            Util.WriteObjectToStorage(shown, ShownFile);
            Save(lines);
        }

        callback?.Invoke(text);
        RefreshTickerMessagesFromServer();
    }

    /// <summary>The messages that weren't shown yet.</summary>
    public static Lines ReadAllTickerMessage() => WithoutShown(Read<Lines>(LinesFile));

    public static void RefreshTickerMessagesFromServer()
    {
        if (ReadAllTickerMessage().Count > RefreshThreshold || !IsRefreshAllowed || !Util.IsNetworkAvailable())
        {
            HVPluginsLogs.Log(LogPrefix + "Not refreshed: enough messages, turned off, or no network");
            return;
        }

        var query = $"?gameId={Uri.EscapeDataString(ProjectManager.Instance.GameId)}"
            + $"&deviceId={Uri.EscapeDataString(DeviceInfoManager.GetDeviceUniqueIdentifier())}&latest={MaxLines}";
        HVEngineManager.taskHost.StartTask(NetworkUtil.WebRequest(ProjectManager.Instance.tickerSystemUrl + "getMsg", query, Timeout,
            (reply, _) => AddLines(Decode<List<TickerData?>>(reply)), HTTPMethod.GET, LogPrefix));
    }

    static void AddLines(List<TickerData?>? received)
    {
        var lines = ReadAllTickerMessage();
        foreach (var line in received ?? [])
            if (line is { data: not null, md5: not null })
                lines[line.md5] = line;

        Save(lines);
    }

    public static void PostUserDataToServer(string userData)
    {
        var post = TickerUserData.FromText(userData);
        var key = Util.GenerateMD5FromString(post.ToJsonString());
        var pending = Read<Posts>(PostsFile).Take(MaxPosts - 1).Append(new(key, post)).ToDictionary();
        var requestBody = Util.CompressToString(HVJsonHelper.Serialize(new
        {
            gameId = ProjectManager.Instance.GameId,
            deviceId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            data = pending.Values.Select(pendingPost => pendingPost.ToJsonString()),
        }));
        NetworkUtil.WebRequest_Post_With_Bytes(ProjectManager.Instance.tickerSystemUrl + "sendMsg", requestBody, Timeout, (reply, _) =>
        {
            var waiting = Read<Posts>(PostsFile);
            if (Decode<Dictionary<string, object?>>(reply)?.GetValueOrDefault("status") is string status && status.ToLowerInvariant() == "ok")
                foreach (var sent in pending.Keys)
                    waiting.Remove(sent);
            else
                waiting[key] = post;

            Util.WriteObjectToStorage(waiting, PostsFile);
        }, LogPrefix, NetworkUtil.CONTENT_PLAIN_TEXT);
    }

    static T? Decode<T>(byte[]? reply) => reply is null ? default
        : HVJsonHelper.Deserialize<T>(Util.DecompressToString(System.Text.Encoding.ASCII.GetString(reply)));

    static Lines WithoutShown(Lines lines)
    {
        var shown = Read<Dictionary<string, string>>(ShownFile);
        return lines.Where(line => !shown.ContainsKey(line.Key)).ToDictionary();
    }

    static Lines WithoutOld(Lines lines)
    {
        var oldest = Util.GetMilliSeconds(DateTime.UtcNow.AddHours(-ValidHours));
        return lines.Where(line => line.Value.TimeStamp >= oldest).ToDictionary();
    }

    static void Save(Lines lines) => Util.WriteObjectToStorage(WithoutOld(WithoutShown(lines)), LinesFile);

    static T Read<T>(string path) where T : class, new() => Util.ReadObjectFromStorage<T>(path) ?? new();
}
