namespace Kestrova.Benchmarks.Online;

/// Tells whether a room has sent back all that a game has said. A game that runs ahead of the clock has to wait for that.
public sealed class Echo(PhotonManager layer)
{
    int signedAt;

    /// Also before the room has let the player in.
    public bool IsAwaited => PhotonManager.IsUserConnectedToRoom
        ? unchecked(PhotonManager.CurrentPlayerProperties!.Find<int>(PhotonManager.LastTimestampKey) - signedAt) < 0
        : layer.State is not (PhotonManager.eState.NONE or PhotonManager.eState.INITIALIZED or PhotonManager.eState.CONNECTED_TO_MASTER);

    /// What comes back after this has been said later.
    public void Call()
    {
        if (PhotonManager.IsUserConnectedToRoom)
            layer.Client.WriteMember(PhotonManager.MyActorNumber, new() { [PhotonManager.LastTimestampKey] = signedAt = PhotonManager.ServerTime });
    }
}
