namespace HVPlugins;

/// <summary>Asks the time sources one after the other, until one of them answers.</summary>
sealed class TimeQuery(HVInternetConfigData config)
{
    const int NotFoundStatus = 404;
    const int OkStatus = 200;

    /// <summary>Milliseconds since 1970 in UTC; 0 when nobody answered.</summary>
    public long Millis { get; private set; }

    /// <summary>The status of the last source asked. Every error counts as "not found", also that of a proxy in the way.</summary>
    public int StatusCode { get; private set; } = NotFoundStatus;

    /// <summary>The game's own services come first: a machine without internet is online with them.</summary>
    IEnumerable<string> Sources => OnlineServices.Url != ""
        ? config.timeServersList.Prepend(OnlineServices.Url + "generate_204")
        : config.timeServersList;

    public Steps Ask()
    {
        foreach (var source in Util.IsNetworkAvailable() ? Sources : [])
        {
            if (source.StartsWith("http", StringComparison.Ordinal))
            {
                var reply = Web.Head(source, config.timeoutInMillis / 1000f, ("Cache-Control", "no-cache, no-store"));
                yield return Wait.Until(reply);
                StatusCode = reply.Succeeded ? reply.Status : NotFoundStatus;
                Millis = reply.Succeeded ? Util.GetMillisFromServerTime(reply.ReplyHeaders.GetValueOrDefault("Date", "")) : 0;
            }
            else
            {
                var answer = Web.AskTime(source);
                yield return Wait.Until(answer);
                StatusCode = answer.Millis > 0 ? OkStatus : NotFoundStatus;
                Millis = answer.Millis;
            }

            if (Millis > 0)
                yield break;

            HVPluginsLogs.Log($"TimeQuery.Ask()->>No time from {source}, status {StatusCode}");
            yield return Wait.RealSeconds(1);
        }
    }
}
