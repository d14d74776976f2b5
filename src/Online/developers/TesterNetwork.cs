namespace Kestrova;

/// Logs developers in to the game's service as anybody they make up.
public sealed partial class TesterNetwork : NetworkManager
{
    Component? host;

    /// Proves the tester; none while he isn't connected.
    public Login? Key { get; private set; }

    /// He gets an id of the service: the same for the same name.
    public override void Login(string name, Component? container)
    {
        base.Login(name, host = container);
        container?.StartTask(Enter(name));
    }

    Steps Enter(string tester)
    {
        var call = GameService.LogInAsGuest("tester " + tester, "tester " + tester);
        yield return Wait.Until(call);
        if (tester != userid)
            yield break;   // somebody else by now
        Key = Kestrova.Login.From(call);
        Connected = Key != null;
        if (Key != null)
            Q_Event.Log(Q_EventId.NET_CONNECTED, userid = Key.UserId);
        else
            Game.Current.Log.Error($"Error connecting: {call.Reason}");
    }

    public override void Logout()
    {
        LeaveRoom();
        if (Connected)
            Q_Event.Log(Q_EventId.NET_DISCONNECTED, userid);
        (Connected, Key, userid) = (false, null, "");
    }

    /// Asks the service for this tester, and hands over its answer.
    internal void Ask(Func<Login, ServiceCall> call, Action<ServiceCall> answered)
    {
        if (Key != null)
            host!.StartTask(Answer(call(Key), answered));
    }

    static Steps Answer(ServiceCall call, Action<ServiceCall> answered)
    {
        yield return Wait.Until(call);
        answered(call);
    }
}
