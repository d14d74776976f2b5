using System.Text;

namespace Brevix;

public sealed partial class BXRequest
{
    /// <summary>The same for each retry, so that the server does the work only once, even if its first reply got lost.</summary>
    readonly string id = Guid.NewGuid().ToString("N");

    /// <summary>True in the mode for networks that break normal requests.</summary>
    static bool IsCompatibilityMode => BXManager.use_http;

    /// <summary>Sends a request whose reply has no values to read.</summary>
    public void Send(RequestSignal<BXException> failed, RequestSignal done) => Send(failed, _ => () => done.Raise(TAG));

    /// <summary>
    /// Sends the request. <paramref name="read"/> reads the reply, changes records, and returns an action that raises the event. An error in <paramref name="read"/>
    /// raises the failure event; an error of a listener is only logged.
    /// </summary>
    public void Send(RequestSignal<BXException> failed, Func<JsonMap, Action> read) =>
        Send(error => failed.Raise(error, TAG), read);

    public void Send(Action<BXException> failed, Func<JsonMap, Action> read)
    {
        var manager = BXManager.RequiredInstance;
        try
        {
            if (!manager.IsConnected)
                Events.BXManager.OnNetworkError.Raise(BXException.NoNetwork(this), TAG);
        }
        finally
        {
            manager.StartTask(path.IsInvalid ? Refuse(failed) : Exchange(manager, failed, read));
        }
    }

    Steps Refuse(Action<BXException> failed)
    {
        yield return Wait.NextFrame;
        failed(BXException.Server($"There can be no such address: {GetURL()}", this));
    }

    Steps Exchange(BXManager manager, Action<BXException> failed, Func<JsonMap, Action> read)
    {
        var settings = manager.connectionSettings;
        var tries = Tries > 0 ? Tries : settings.retryCount;
        var seconds = Timeout > 0 ? Timeout : settings.connectTimeout;
        var retriesLeft = IsCompatibilityMode ? tries : tries - 1;
        while (true)
        {
            BXManager.Note(() => $"Firing url: {GetURL()}?{UrlText.BuildQuery(fields.Where(field => !secrets.Contains(field.Name)))} with http method {method}");
            // A request without a reply isn't retried: it may have arrived, and a backend that ignores its id would let the player pay twice.
            // So each try waits as long as all would together.
            var request = Web.Send(CreateWebRequest(manager, tries * seconds));
            yield return Wait.NextFrame;   // the caller must be through before it gets a reply
            yield return Wait.Until(request);
            if (request.Succeeded || (IsCompatibilityMode && request.Failure == WebFailure.ErrorStatus))
            {
                BXManager.Note(() => $"OUTPUT: {(IsSecret ? "(secret)" : request.Text)}");
                var raiseEvent = ReadReply(request.Text, failed, read);
                raiseEvent();
                yield break;
            }

            BXManager.Note(() => $"ERR while fetching {GetURL()}: {request.Error}");
            error_output = request.Text;
            if (retriesLeft < 1 || !CanRetry(request.Failure))
            {
                Events.BXManager.OnServerError.Raise(BXException.Server($"Server error: {request.Error}", this), TAG);
                yield break;
            }

            retriesLeft--;
            if (IsCompatibilityMode)
                Game.Current.Log.Warn($"ERR in req: {GetURL()} (retries remaining: {retriesLeft}) - retrying");
        }
    }

    static bool CanRetry(WebFailure failure) =>
        IsCompatibilityMode ? failure == WebFailure.NoConnection : failure != WebFailure.NoAnswer;

    WebRequest CreateWebRequest(BXManager manager, float timeout)
    {
        var address = $"{BXManager.BaseURL}/{manager.app_id}/{path}";
        var query = UrlText.BuildQuery(fields);
        var accept = ("Accept", "application/json");
        if (method == HttpMethod.Get)
            return new(method, $"{address}?{query}") { Timeout = timeout, HasCookies = true, Headers = [accept] };

        return new(method, address)
        {
            Timeout = timeout,
            HasCookies = true,
            Headers = [accept, ("Request-Id", id)],
            Body = Encoding.UTF8.GetBytes(IsCompatibilityMode ? query : query.Replace("+", "%20")),
            ContentType = IsCompatibilityMode ? null : "application/x-www-form-urlencoded",
        };
    }

    /// <summary>Reads a reply, and returns the action that raises its event.</summary>
    Action ReadReply(string text, Action<BXException> failed, Func<JsonMap, Action> read)
    {
        var error = BXException.Unreadable(this);
        RequestSignal<BXException>? errorEvent = null;
        try
        {
            if (WireJson.Read(text) is { } answer)
            {
                var status = answer.Get<string>("status").ToLowerInvariant();
                if (status == "ok")
                    return read(answer);

                (error, errorEvent) = ReadError(answer, status);
            }
            else
                errorEvent = Events.BXManager.OnServerError;
        }
        catch (Exception fault)
        {
            Game.Current.Log.Error($"{GetURL()}: {fault}");
        }

        return () =>
        {
            try
            {
                errorEvent?.Raise(error, TAG);
            }
            finally
            {
                failed(error);
            }
        };
    }

    (BXException, RequestSignal<BXException>?) ReadError(JsonMap answer, string status)
    {
        var error = BXException.Read(answer.Get<JsonMap>("error"), this);
        if (status == "maintenance")
            return (error, Events.BXManager.OnServerMaintenanceError);

        return (error, error.err_str == "E_PROFILE_LOCKED" ? Events.BXManager.OnProfileLockedError : null);
    }
}
