namespace HVPlugins;

/// <summary>Which time sources the internet monitor asks, and how often. What a file leaves out stays as built in.</summary>
public sealed class HVInternetConfigData
{
    public const string fileName = "hv_internet_check_config.json";

    public int maxUpdateIntervalInMillis = 20000;
    public int timeoutInMillis = 5000;
    public int updateIntervalInMillisIfNotReachable = 3000;

    /// <summary>Asked in this order: web addresses for the date of their reply, other names as time servers.</summary>
    public List<string> timeServersList { get; set => field = value ?? field; } = [];

    /// <summary>Replies that mean that there is no connection.</summary>
    public HashSet<int> invalidHttpCodes { get; set => field = value ?? field; } =
        [400, 401, 404, 408, 410, 444, 451, 502, 504];

    /// <summary>The configuration shipped with the game.</summary>
    public static HVInternetConfigData GetDefaultData() =>
        HVJsonHelper.Deserialize<HVInternetConfigData>(Utility.loadLocal(fileName)) ?? new();

    public static HVInternetConfigData Parse(string json)
    {
        var shipped = GetDefaultData();
        if (HVJsonHelper.Deserialize<HVInternetConfigData>(json) is not { } config)
            return shipped;

        config.timeServersList = [.. config.timeServersList.Where(source => !string.IsNullOrEmpty(source)).Distinct()];
        if (config.timeServersList.Count == 0)
            config.timeServersList = shipped.timeServersList;

        return config;
    }

    public bool IsHttpCodeValid(int code) => !invalidHttpCodes.Contains(code);
}
