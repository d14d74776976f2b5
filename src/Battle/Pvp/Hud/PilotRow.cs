namespace Kestrova;

/// <summary>A pilot's row in a list by places. It moves when the place changes.</summary>
public abstract class PilotRow : Component
{
    const float SwapDuration = 0.26f;

    int slot;
    Tween? swapping;

    protected int myActorNo { get; private set; }

    protected PVP_Player? Player => PVP_ChallengesManager.Self.MultiplayerData.Find(myActorNo);
    protected bool IsOwn => myActorNo == PVP_ChallengesManager.Self.MultiplayerData.MyActorNumber;
    protected bool IsHere => PhotonManager.IsPlayerActive(myActorNo) || PhotonManager.IsOfflineMode;
    protected Picture? Portrait => Player?.Details is { } details ? details.picture ?? Emblem.Find(details.picUrl, myActorNo) : null;

    /// <summary><paramref name="number"/> counts the rows that are there, this one included.</summary>
    protected void AssignPlayer(int an, int number)
    {
        myActorNo = an;
        slot = number;
    }

    /// <summary><paramref name="height"/> is that of a row and the gap after it.</summary>
    protected void MoveTo(int newSlot, float height)
    {
        var from = Owner.LocalPosition.Y;
        var to = (newSlot - slot) * height;
        swapping?.Kill();
        swapping = new(Owner, SwapDuration, t => Owner.LocalPosition = new(0, from + (to - from) * t, 0)) { Curve = Motion.Settle, RealTime = true };
    }
}
