namespace Kestrova;

/// <summary>A player's connection to rooms on a server. By itself it never connects.</summary>
public class NetworkManager
{
    /// <summary>The name that was passed to <see cref="Login"/>, until the service gives the player an id.</summary>
    public string userid { get; protected set; } = "";

    public bool Connected { get; protected set; }
    public bool JoinedRoom { get; protected set; }

    /// <summary>Nothing reads this: call <see cref="Login"/> yourself.</summary>
    public bool loginOnAwake;

    /// <summary>The container is a component for the connection's tasks.</summary>
    public virtual void Login(string userid, Component? container) => this.userid = userid;
    public virtual void JoinRoom() { }
    public virtual void Send(string message, params object[] parameters) { }
    public virtual void LeaveRoom() { }
    public virtual void Logout() { }

    /// <summary>Handles what has arrived.</summary>
    public virtual void processQueue() { }
}
