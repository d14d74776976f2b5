namespace Kestrova;

/// <summary>Logs developers in to the game's service under any name that they make up.</summary>
public sealed partial class TesterNetwork : NetworkManager
{
    Component? host;

    /// <summary>The tester's login; null while not connected.</summary>
    public Login? Key { get; private set; }

    /// <summary>Logs the tester in as a guest. The same name always gets the same id.</summary>
    public override void Login(string name, Component? container)
    {
        host = container;
        base.Login(name, container);
        container?.StartTask(Enter(name));
    }

    Steps Enter(string tester)
    {
        var call = GameService.LogInAsGuest("tester " + tester, "tester " + tester);
        yield return Wait.Until(call);
        if (tester != userid)
            yield break;   // another tester has logged in meanwhile

        Key = Kestrova.Login.FromReply(call);
        Connected = Key != null;
        if (Key != null)
        {
            userid = Key.UserId;
            Q_Event.Log(Q_EventId.NET_CONNECTED, userid);
        }
        else
            Game.Current.Log.Error($"Error connecting: {call.Reason}");
    }

    public override void Logout()
    {
        LeaveRoom();
        if (Connected)
            Q_Event.Log(Q_EventId.NET_DISCONNECTED, userid);

        Connected = false;
        Key = null;
        userid = "";
    }

    /// <summary>Sends a request as this tester, and hands over the reply. Does nothing without a login.</summary>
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
