namespace Kestrova;

public sealed partial class CloudSave
{
    Action? requestToResend;

    /// <summary>
    /// Sends a request that needs a login. Without a login, <paramref name="failed"/> is called at once. The last such request is sent again after
    /// the next login, so <paramref name="answered"/> may still follow.
    /// </summary>
    public static void SendWithLogin(Func<Login, ServiceCall> call, Action<GenericDTO> answered, Action failed)
    {
        if (Instance is { } cloudSave && Login.Current is { } login && OnlineServices.Url != "")
        {
            cloudSave.StartTask(cloudSave.HandleReply(call(login), answered, failed));
            return;
        }

        Instance?.requestToResend = () => SendWithLogin(call, answered, failed);
        failed();
    }

    /// <summary>
    /// Sends the last request that <see cref="SendWithLogin"/> couldn't send for lack of a login. Runs in a task of its own, so that an error in a
    /// callback doesn't end the uploads.
    /// </summary>
    Steps ResendRequestAfterLogin()
    {
        var request = requestToResend;
        requestToResend = null;
        request?.Invoke();
        yield break;
    }

    Steps HandleReply(ServiceCall call, Action<GenericDTO> answered, Action failed)
    {
        yield return Until(call);
        HandleIfFailed(call);
        if (call.Succeeded)
            answered(call.Reply);
        else
            failed();
    }
}
