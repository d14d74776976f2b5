namespace Kestrova;

/// <summary>A pilot's row in a list by places. It moves when the place changes.</summary>
public abstract class PilotRow : Component
{
    const float SwapDuration = 0.26f;

    int initialSlot;
    Tween? swapping;

    /// <summary>The number of this row's pilot, who may be any player of the match.</summary>
    protected int myActorNo { get; private set; }

    protected PVP_Player? Player => PVP_ChallengesManager.Self.MultiplayerData.Find(myActorNo);
    protected bool IsOwn => myActorNo == PVP_ChallengesManager.Self.MultiplayerData.MyActorNumber;
    protected bool IsHere => PhotonManager.IsPlayerActive(myActorNo) || PhotonManager.IsOfflineMode;
    protected Picture? Portrait => Player?.Details is { } details ? details.picture ?? Emblem.Find(details.picUrl, myActorNo) : null;

    /// <summary><paramref name="initialSlot"/> is the place that the list's layout gives the row, from 1.</summary>
    protected void AssignPlayer(int actorNumber, int initialSlot)
    {
        myActorNo = actorNumber;
        this.initialSlot = initialSlot;
    }

    /// <summary><paramref name="height"/> is that of a row and the gap after it.</summary>
    protected void MoveTo(int newSlot, float height)
    {
        var from = Owner.LocalPosition.Y;
        var to = (newSlot - initialSlot) * height;
        swapping?.Kill();
        swapping = new(Owner, SwapDuration, t => Owner.LocalPosition = new(0, from + (to - from) * t, 0)) { Curve = Motion.Settle, RealTime = true };
    }
}
