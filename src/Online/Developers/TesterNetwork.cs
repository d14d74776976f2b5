namespace Kestrova;

/// <summary>Logs developers in to the game's service under any name that they make up.</summary>
public sealed partial class TesterNetwork : NetworkManager
{
    Component? taskRunner;

    /// <summary>The tester's login; null while not connected.</summary>
    public Login? TesterLogin { get; private set; }

    /// <summary>Logs the tester in as a guest. The same name always gets the same id. <paramref name="container"/> is any component that can run the login's task.</summary>
    public override void Login(string name, Component? container)
    {
        taskRunner = container;
        base.Login(name, container);
        container?.StartTask(LogInAsGuest(name));
    }

    Steps LogInAsGuest(string tester)
    {
        var call = GameService.LogInAsGuest("tester " + tester, "tester " + tester);
        yield return Wait.Until(call);
        if (tester != userid)
            yield break;   // another tester has logged in meanwhile

        TesterLogin = Kestrova.Login.FromReply(call);
        Connected = TesterLogin != null;
        if (TesterLogin != null)
        {
            userid = TesterLogin.UserId;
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
        TesterLogin = null;
        userid = "";
    }

    /// <summary>Sends a request as this tester, and hands over the reply. Does nothing without a login.</summary>
    internal void SendWithLogin(Func<Login, ServiceCall> call, Action<ServiceCall> answered)
    {
        if (TesterLogin != null)
            taskRunner!.StartTask(HandleReply(call(TesterLogin), answered));
    }

    static Steps HandleReply(ServiceCall call, Action<ServiceCall> answered)
    {
        yield return Wait.Until(call);
        answered(call);
    }
}
