/*
 * Shows a room member's figure and keeps it in step across machines through room events. When the
 * figure's member connects, Appear picks a ViewId and raises an appearance event, from which
 * OnEvent takes the number and switches the figure on. A click then travels as a named call with
 * that ViewId, and OnEvent turns it into RpcMoveToPosition. The marker moves wherever the call
 * arrives, but the agent gets a destination only where it is on, which follows who is master. Room
 * signals are heard only while the component is enabled.
 */
namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. A figure for one member of the room. The member clicks where the figure should go, the master moves it, and signs
/// above it mark the player's own figure and the master's.
/// </summary>
public sealed class PlayerController : Component
{
    const int AppearanceCode = 1;
    const int MoveRequestCode = 2;
    /// <summary>
    /// The content is the ViewId, a method name as text, then the arguments. OnEvent compares the
    /// name with nameof, so renaming an Rpc method also changes what is sent and understood.
    /// </summary>
    const int CallByNameCode = 10;
    const int MaxViewsPerPlayer = 1000;

    public static readonly Signal OnRefreshOwner = new();

    public Camera? CamRef;
    public NavAgent? agent;

    /// <summary>The marker at the place to which the figure goes.</summary>
    public SceneObject? MoveToPoint;

    /// <summary>Number of the member for whom the figure stands.</summary>
    public int ActorNumber;

    /// <summary>The figure's number, which is the same on all machines. 0 for none.</summary>
    public int ViewId { get; private set; }

    /// <summary>Number of the member who moves the figure. 0 for none.</summary>
    public int OwnerNumber { get; private set; }

    public Vector3 InitialPos { get; private set; }
    /// <summary>
    /// Set by Appear or by a received appearance event, and cleared by Reset. Clicks do nothing
    /// until then.
    /// </summary>
    public bool IsInitialized { get; private set; }

    /// <summary>The figure is switched on. Whether the member has confirmed the match tells <see cref="PVP_PlayerTriggers.eTriggers.ReadyToPlay"/>.</summary>
    public bool ReadyToPlay { get; private set; }

    /// <summary>
    /// The room of the last appearance. OnPlayerConnected compares it with the current room to tell
    /// a return from a move to another room.
    /// </summary>
    public string RoomName { get; private set; } = "";

    /// <summary>The sign above the player's own figure.</summary>
    SceneObject? Head => Owner.Children.ElementAtOrDefault(0);

    /// <summary>The sign above the master's figure.</summary>
    SceneObject? Master => Owner.Children.ElementAtOrDefault(1);

    bool IsMine => PVP_ChallengesManager.Self.MultiplayerData.MyActorNumber == ActorNumber;

    protected override void OnStarted()
    {
        // Has to come before Reset, which puts the figure at InitialPos.
        InitialPos = Position;
        Head?.Active = false;
        Master?.Active = false;
        Reset();
    }

    protected override void OnEnabled() => SetListening(true);
    protected override void OnDisabled() => SetListening(false);

    void SetListening(bool listens)
    {
        PhotonManager.OnPlayerConnected.AddOrRemove(OnPlayerConnected, listens);
        PhotonManager.OnPlayerDisconnected.AddOrRemove(OnPlayerDisconnected, listens);
        PhotonManager.OnMasterChanged.AddOrRemove(OnMasterChanged, listens);
        PhotonManager.OnEvent.AddOrRemove(OnEvent, listens);
    }

    /// <summary>
    /// ViewId and RoomName keep their values here until the next appearance.
    /// </summary>
    void Reset()
    {
        Position = InitialPos;
        Mark(InitialPos);
        IsInitialized = false;
        ReadyToPlay = false;
        agent?.On = false;
    }

    void Mark(Vector3 position)
    {
        if (MoveToPoint is not { } marker)
            return;

        marker.Active = PhotonManager.IsPlayerActive(ActorNumber);
        // The marker keeps its own height: for a target of (3, 5, 7) and a marker at height 1, it
        // goes to (3, 1, 7).
        marker.Position = position with { Y = marker.Position.Y };
    }

    void Refresh()
    {
        Head?.Active = ReadyToPlay && IsMine;
        Master?.Active = ReadyToPlay && PhotonManager.MasterActorNumber == ActorNumber;
        agent?.On = PhotonManager.IsMaster;
    }

    public void Activate(bool flag)
    {
        // Tests the old ReadyToPlay, so it must precede the assignment. Only switching on from off
        // sends the figure back to its start; a repeated Activate(true) leaves it where it is.
        if (flag && !ReadyToPlay)
            Position = InitialPos;

        ReadyToPlay = flag;
        Refresh();
    }

    protected override void OnFrame()
    {
        if (!IsInitialized || !ReadyToPlay || PhotonManager.MyActorNumber != ActorNumber || !Keys.WasJustPressed(Key.MouseLeft))
            return;

        if (PhotonManager.Instance is not { IsReadyToPlay: true } manager || CamRef is not { } eye)
            return;

        var (from, direction) = eye.ToRay(Pointer.Position);
        // If the ray hits nothing, no event is raised and the figure keeps its destination.
        if (Physics.Raycast(from, direction, out var hit))
            manager.Client.Raise(CallByNameCode, new object?[] { ViewId, nameof(RpcMoveToPosition), ToArray(hit.Point) });
    }

    static float[] ToArray(Vector3 position) => [position.X, position.Y, position.Z];

    public void RpcMoveToPosition(Vector3 destination)
    {
        Mark(destination);
        if (IsMine && PhotonManager.Instance?.GetPlayerData(ActorNumber)?.stats is { } stats)
        {
            stats.s1++;   // wins
            stats.UpdateData(bUpdateLocally: false);
        }

        if (agent is { On: true })
            agent.Destination = destination;
    }

    public void RpcSyncMaster(int master)
    {
        RefreshOwnership(master);
        OnRefreshOwner.Raise();
    }

    void RefreshOwnership(int master)
    {
        Refresh();
        OwnerNumber = master;
        // Overrides what Refresh has just set, so the number passed in decides whether the agent
        // runs here.
        agent?.On = master == PhotonManager.MyActorNumber;
    }

    void OnPlayerConnected(RoomMember player, PhotonPlayerData data, bool hasRejoined)
    {
        if (!PhotonManager.IsUserConnectedToRoom)
            return;

        if (player.Number == ActorNumber)
        {
            // In another room, Reset clears IsInitialized and Appear follows. A return to the same
            // room skips both, so the figure keeps its place and ViewId.
            if (RoomName != PhotonManager.CurrentRoomName)
                Reset();

            if (!IsInitialized)
                Appear();
        }

        // Runs for any member who has rejoined, not just this figure's.
        if (hasRejoined && IsInitialized)
            RefreshOwnership(PhotonManager.MasterActorNumber);

        OnRefreshOwner.Raise();
    }

    void Appear()
    {
        // Comes first because Reset clears IsInitialized, and because the position sent below must
        // be the initial one.
        Reset();
        IsInitialized = true;
        RoomName = PhotonManager.CurrentRoomName;
        // Machine of member 2, figure of member 3: 2 * 1000 + 3 = 2003. Numbers from different
        // machines stay apart while ActorNumber is below 1000.
        ViewId = PhotonManager.MyActorNumber * MaxViewsPerPlayer + ActorNumber;
        OwnerNumber = PhotonManager.MasterActorNumber;
        var turn = Rotation;
        PhotonManager.Instance!.Client.Raise(AppearanceCode,
            new object?[] { ToArray(Position), new[] { turn.X, turn.Y, turn.Z, turn.W }, ViewId, ActorNumber }, isKept: true);
    }

    void OnPlayerDisconnected(int number, string nick, bool isGone)
    {
        Refresh();
        // The departure of another named member only refreshes the signs and the agent; the figure
        // stays where it is.
        if (!PhotonManager.IsUserConnectedToRoom || nick == "" || nick == PhotonManager.MyNickName)
            Reset();

        OnRefreshOwner.Raise();
    }

    void OnMasterChanged(RoomMember master)
    {
        // Not echoed, since the next line makes the same call here directly.
        PhotonManager.Instance!.Client.Raise(CallByNameCode, new object?[] { ViewId, nameof(RpcSyncMaster), master.Number }, isEchoed: false);
        RpcSyncMaster(master.Number);
    }

    /// <summary>Events that make no sense are ignored, since others may send anything.</summary>
    void OnEvent(int code, object?[] content)
    {
        // The patterns check types and lengths too: a position with two floats matches no case and
        // is dropped, while extra trailing items are accepted.
        switch (code, content)
        {
            // Matched by the member's number, because the ViewId is only learned from this event.
            case (AppearanceCode, [_, _, int view, int number, ..]) when number == ActorNumber:
                ViewId = view;
                IsInitialized = true;
                RoomName = PhotonManager.CurrentRoomName;
                OwnerNumber = PhotonManager.MasterActorNumber;
                if (!ReadyToPlay)
                    Activate(true);

                break;
            case (MoveRequestCode, [float[] and [var x, var y, var z], int view, int number, ..]) when IsInitialized && view == ViewId && number == ActorNumber:
                RpcMoveToPosition(new(x, y, z));
                break;
            case (CallByNameCode, [int view, nameof(RpcMoveToPosition), float[] and [var x, var y, var z], ..]) when view == ViewId:
                RpcMoveToPosition(new(x, y, z));
                break;
            case (CallByNameCode, [int view, nameof(RpcSyncMaster), int master, ..]) when view == ViewId:
                RpcSyncMaster(master);
                break;
        }
    }
}
