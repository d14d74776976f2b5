namespace Kestrova;

/// <summary>Stands in for the platform's analytics class: its events end in the event log.</summary>
sealed class NativeAnalytics : INativeClass
{
    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "logFirebaseEvent":
                var pairs = HVJsonHelper.Deserialize<Dictionary<string, string>>((string?)arguments[1]) ?? [];
                EventLog.Write((string)arguments[0]!, pairs.Select(pair => $"{pair.Key} {pair.Value}"));
                return null;
            case "setUserProperty":
                EventLog.Write("User_Property", $"{arguments[0]} {arguments[1]}");
                return null;
            default:
                throw new MissingMethodException(nameof(NativeAnalytics), method);
        }
    }
}
