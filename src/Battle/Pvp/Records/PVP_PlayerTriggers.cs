using Brevix;

namespace Kestrova;

/// <summary>The milestones of a match that a member has passed.</summary>
public sealed class PVP_PlayerTriggers(int an) : PVP_MemberRecord(an)
{
    /// <summary>The milestones of a match. Each value is the number of the milestone's bit.</summary>
    public enum eTriggers
    {
        /// <summary>The member has confirmed the match, with a stake or without one. They don't fly yet.</summary>
        ReadyToPlay = 1,

        /// <summary>The member sees the battlefield.</summary>
        ReachedIngame,
        CountdownStarted,

        /// <summary>The member flies.</summary>
        MatchStarted,

        /// <summary>The member has finished all challenges, failed ones too.</summary>
        IsTargetAchieved,

        /// <summary>Nothing sets this one.</summary>
        MatchEnded,

        /// <summary>The member has flown to the end, and sees the results so far.</summary>
        PreviewResult,

        /// <summary>The member has got the prize.</summary>
        Rewarded,
    }

    public const string Key = "<tr>";

    public static readonly Signal<int, string> OnDataUpdatedResponse = new();

    public int triggerValue { get; private set; }

    /// <summary>The bits that the room has sent back.</summary>
    int bitsKnownToRoom;

    protected override Signal<int, string> Response => OnDataUpdatedResponse;
    protected override PhotonData? GetBlock(PhotonPlayerData member) => member.triggers;
    protected override PhotonData? ReadBlock(JsonMap? sent) => PhotonPlayerTriggers.Read(sent);
    protected override void Write(PhotonData block, bool bUpdateNow) => block.SetData(Key, (long)triggerValue, bUpdateNow);

    /// <summary>True once the member has passed the milestone.</summary>
    public bool IsTriggerSet(eTriggers trigger) => (triggerValue >> (int)trigger & 1) != 0;

    /// <summary>True once the whole room knows of the milestone.</summary>
    public bool IsKnownToRoom(eTriggers trigger) => (bitsKnownToRoom >> (int)trigger & 1) != 0;

    /// <summary>
    /// Marks a milestone as passed. With <paramref name="bUpdateLocally"/>, only this client's copy changes now, and the value goes with the next update,
    /// whatever <paramref name="bUpdateNow"/> says.
    /// </summary>
    public void SetTrigger(eTriggers trigger, bool bUpdateNow, bool bUpdateLocally = false)
    {
        if (!IsTriggerSet(trigger))
            Change(triggerValue | 1 << (int)trigger, bUpdateNow, bUpdateLocally);
    }

    public void ResetTrigger(eTriggers trigger, bool bUpdateNow, bool bUpdateLocally = false)
    {
        if (IsTriggerSet(trigger))
            Change(triggerValue & ~(1 << (int)trigger), bUpdateNow, bUpdateLocally);
    }

    void Change(int value, bool bUpdateNow, bool bUpdateLocally)
    {
        if (IsOutOfUse)
            return;

        triggerValue = value;
        IsDirty = true;
        if (bUpdateNow || bUpdateLocally)
            SendToServer(bUpdateNow: true, bUpdateLocally: bUpdateLocally);
    }

    /// <summary>Takes what the room has. Milestones that were passed stay so; those that were lost on their way are sent again.</summary>
    public override bool DeSerialize(PhotonData block)
    {
        var received = block.GetValue(Key) is long value ? (int)value : 0;
        var isNews = Receive(block.an, block.m, IsEmpty, () =>
        {
            an = block.an;
            m = block.m;
            triggerValue |= received;
        });
        bitsKnownToRoom |= received;
        IsDirty |= (triggerValue & ~received) != 0;
        return isNews;
    }

    public override void Reset()
    {
        base.Reset();
        triggerValue = 0;
        bitsKnownToRoom = 0;
    }
}
