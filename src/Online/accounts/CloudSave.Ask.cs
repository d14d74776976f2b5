namespace Kestrova;

public sealed partial class CloudSave
{
    Action? parked;

    /// For what needs a login. Without one it fails at once; the last question that did so is asked again when there is one, and may
    /// succeed after all.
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
