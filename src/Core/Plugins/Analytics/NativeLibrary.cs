namespace HVPlugins;

/// <summary>
/// Stands in for the plugins' native library: sends each analytics event to the collector at once. Without an address,
/// events are dropped.
/// </summary>
sealed class NativeLibrary : INativeClass
{
    readonly record struct Header(string name, string value);

    string gameId = "";
    string address = "";
    string userId = "";
    (string, string)[] headers = [];

    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "_InitializeHVA":
                gameId = (string)arguments[0]!;
                address = (string)arguments[2]!;
                return null;
            case "_SetCustomHeadersForHVA":
                headers = [.. (HVJsonHelper.Deserialize<Header[]>((string)arguments[0]!) ?? []).Select(h => (h.name, h.value))];
                return null;
            case "_SetBXUserId":
                userId = (string)arguments[0]!;
                return null;
            case "_SendEvent":
                Send([.. arguments.Select(argument => (string?)argument ?? "")]);
                return null;
            case "_GetMillisecondsSinceBoot":
                return Environment.TickCount64;
            case "_SetDebugFlag" or "_InitializePluginsManagerWithBlockedDevices" or "_OnPause" or "_OnResume"
                or "_OnApplicationQuit":   // events are sent at once, so nothing is left to do
                return null;
            default:
                throw new MissingMethodException(nameof(NativeLibrary), method);
        }
    }

    void Send(string[] texts)
    {
        HVPluginsLogs.Log($"NativeLibrary.Send()->>{texts[0]}");
        if (address.Length > 0)
            Web.Post(address, new Dictionary<string, string>
            {
                ["gameId"] = gameId,
                ["userId"] = userId,
                ["eventName"] = texts[0],
                ["subEvent"] = texts[1],
                ["currencyName"] = texts[2],
                ["currencyValue"] = texts[3],
                ["accountBalance"] = texts[4],
            }, headers: headers);
    }
}
