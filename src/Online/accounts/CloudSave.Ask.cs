namespace Kestrova;

public sealed partial class CloudSave
{
    Action? parked;

    /// <summary>
    /// Sends a request that needs a login. Without a login, <paramref name="failed"/> is called at once. The last request that failed so is sent again after
    /// the next login, so <paramref name="answered"/> may still follow.
    /// </summary>
    public static void Ask(Func<Login, ServiceCall> call, Action<GenericDTO> answered, Action failed)
    {
        if (Instance is { } it && Login.Current is { } login && OnlineServices.Url != "")
        {
            it.StartTask(it.Answer(call(login), answered, failed));
            return;
        }

        Instance?.parked = () => Ask(call, answered, failed);
        failed();
    }

    Steps AskAfterAll()
    {
        var ask = parked;
        parked = null;
        ask?.Invoke();
        yield break;
    }

    Steps Answer(ServiceCall call, Action<GenericDTO> answered, Action failed)
    {
        yield return Until(call);
        Note(call);
        if (call.Succeeded)
            answered(call.Reply);
        else
            failed();
    }
}
