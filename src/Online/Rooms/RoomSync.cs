namespace Kestrova;

/// <summary>Tells whether a room has sent back everything that a game has written. A game that runs faster than real time must wait for that.</summary>
public sealed class RoomSync(PhotonManager manager)
{
    int markedAt;

    /// <summary>True while the game must wait, also while it is joining a room.</summary>
    public bool IsWaiting
    {
        get
        {
            if (PhotonManager.IsUserConnectedToRoom)
                return markedAt != 0 && !HasReturned(PhotonManager.CurrentPlayerProperties!.Find<int>(PhotonManager.LastTimestampKey));

            var isConnecting = manager.Client is { IsConnected: true, IsConnectedAndReady: false };
            return isConnecting || manager.State is not (PhotonManager.eState.NONE or PhotonManager.eState.INITIALIZED or PhotonManager.eState.CONNECTED_TO_MASTER);
        }
    }

    /// <summary>The room's clock begins again after its largest number. New members have the smallest one.</summary>
    bool HasReturned(int timestamp) => timestamp != int.MinValue && unchecked(timestamp - markedAt) >= 0;

    /// <summary>Writes a mark into the room. When it comes back, everything written before has, too.</summary>
    public void WriteMark()
    {
        if (!PhotonManager.IsUserConnectedToRoom)
            return;

        markedAt = PhotonManager.ServerTime;
        manager.Client.WriteMember(PhotonManager.MyActorNumber, new() { [PhotonManager.LastTimestampKey] = markedAt });
    }
}
