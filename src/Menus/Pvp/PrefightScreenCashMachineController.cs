namespace Kestrova;

/// <summary>Shows the pot as a number, and counts the stakes into it, one after the other. The player's own stake takes longer.</summary>
public sealed class PrefightScreenCashMachineController : CashMachine
{
    /// <summary>Seconds before the player's own stake is counted.</summary>
    const float OwnStakeDelay = 1.23f;
    const float OwnStakeDuration = 1.82f;

    /// <summary>Seconds before another player's stake is counted.</summary>
    const float OtherStakeDelay = 0.1f;

    /// <summary>Seconds after another player's stake was counted.</summary>
    const float OtherStakePause = 0.15f;

    sealed record WagerAnimInfo(int ActorNo, int WagerAmount)
    {
        public bool isAnimationDone;
    }

    readonly List<WagerAnimInfo> m_ListWagerAnimInfo = [];
    bool isAnimationGoingOn;

    /// <summary>Called with a player's number when their stake has been counted.</summary>
    public Action<int> onCountingComplete = _ => { };

    public int MyActorNumber;

    int CountedSum => m_ListWagerAnimInfo.Where(info => info.isAnimationDone).Sum(info => info.WagerAmount);

    public bool isAnimationPending() => m_ListWagerAnimInfo.Exists(info => !info.isAnimationDone);
    public bool isCountingDone(int acNo) => m_ListWagerAnimInfo.Exists(info => info.ActorNo == acNo && info.isAnimationDone);

    protected override void OnStarted() => AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_PrefightMachineInSound);

    /// <summary>Counts the stake of the player with the number <paramref name="acNo"/> into the pot, unless it has been added already.</summary>
    public void AddActorForAnimation(int acNo, int wagerAmount)
    {
        if (m_ListWagerAnimInfo.Exists(info => info.ActorNo == acNo))
            return;

        m_ListWagerAnimInfo.Add(new(acNo, wagerAmount));
        if (!isAnimationGoingOn)
            StartTask(CountAll());
    }

    /// <summary>Removes stakes that were taken back, as when a player has left.</summary>
    public void KeepOnly(Func<int, bool> hasWagered)
    {
        if (m_ListWagerAnimInfo.RemoveAll(info => info.isAnimationDone && !hasWagered(info.ActorNo)) > 0 && !isAnimationGoingOn)
            Show(CountedSum);
    }

    Steps CountAll()
    {
        isAnimationGoingOn = true;
        while (m_ListWagerAnimInfo.Find(info => !info.isAnimationDone) is { } next)
        {
            var total = CountedSum + next.WagerAmount;
            if (next.ActorNo == MyActorNumber)
                yield return Until(CountTo(total, OwnStakeDelay, OwnStakeDuration, AudioManagerScript.CLIP_PVP_WagerMachine_CountingSound));
            else
            {
                yield return RealSeconds(OtherStakeDelay);
                Show(total);
                AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_WagerMachine_CountEnd);
                yield return RealSeconds(OtherStakePause);
            }

            next.isAnimationDone = true;
            onCountingComplete(next.ActorNo);
        }

        isAnimationGoingOn = false;
    }
}
