namespace HVPlugins;

/// <summary>Asks the time sources one after the other, until one of them answers.</summary>
sealed class TimeQuery(HVInternetConfigData config)
{
    const int NotFoundStatus = 404;
    const int OkStatus = 200;

    /// <summary>Milliseconds since 1970 in UTC; 0 when nobody answered.</summary>
    public long Millis { get; private set; }

    /// <summary>The HTTP status of the last source asked; 404 after any failure, so that the error page of a proxy doesn't count as a connection.</summary>
    public int StatusCode { get; private set; } = NotFoundStatus;

    /// <summary>The game's own services come first: a machine that reaches them is online, even without the internet.</summary>
    IEnumerable<string> Sources => OnlineServices.Url != ""
        ? config.timeServersList.Prepend(OnlineServices.Url + "generate_204")
        : config.timeServersList;

    public Steps Ask()
    {
        if (!Util.IsNetworkAvailable())
            yield break;

        foreach (var source in Sources)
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
