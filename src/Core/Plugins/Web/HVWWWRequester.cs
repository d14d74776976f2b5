namespace HVPlugins;

/// <summary>Nothing in the game uses this. Waits for a download, but not for ever. The download itself goes on.</summary>
public static class HVWWWRequester
{
    const float CheckInterval = 0.5f;

    /// <summary>The callback gets the text, or null when it failed or isn't there in time.</summary>
    public static Steps wwwRequestWithTimeout(WebRequest download, int timeout, Action<string?> callback)
    {
        for (var waited = 0f; waited <= timeout && !download.HasEnded; waited += CheckInterval)
            yield return Wait.Seconds(CheckInterval);

        callback(download.Succeeded ? download.Text : null);
    }
}
