namespace Brevix;

/// Asks for the news of one clan again and again. The game hears of them as of those that it asks for itself.
public static class ClanActivityManager
{
    sealed class Poll
    {
        public BXClan? Clan;

        /// Up to when all is known, by the server's clock in seconds since 1970; 0 is nothing.
        public ulong Known;
        public bool IsDone;
        public RunningTask? Loop;
    }

    static readonly PerGame<Poll> poll = new();

    /// Only news since that time (in UTC) count, or all. A poll that runs already turns to the new clan with its next round.
    public static void StartActivityPoll(BXClan clan, DateTime? since = null, bool onetime = false, string? TAG = null)
    {
        var now = poll.Value;
        (now.Clan, now.Known, now.IsDone) = (clan, since is { } time ? (ulong)Timer.ConvertToUnixTime(time) : 0, false);
        if (now.Loop is null or { Ended: true })
            now.Loop = BXManager.Host.StartTask(MainLoop(now, onetime, TAG));
    }

    public static void StopActivityPoll() => poll.Value.IsDone = true;

    /// Once more, beside the rounds.
    public static void FetchNextActivities(string? TAG = null)
    {
        if (poll.Value.Clan != null)
            Fetch(poll.Value, TAG);
    }

    static Steps MainLoop(Poll poll, bool onetime, string? tag)
    {
        while (!poll.IsDone)
        {
            var config = BXManager.Host.clanActivityPollConfig;
            BXManager.Note(() => "firing clan activity fetch request..");
            Fetch(poll, tag);
            if (onetime)
                yield break;
            BXManager.Note(() => $"clan activity loop: sleeping for {config.pollInterval} seconds");
            yield return Wait.Seconds(config.pollInterval);
        }
    }

    /// What was asked for in vain is asked for again.
    static void Fetch(Poll poll, string? tag)
    {
        const int ClockDifference = 5;   // something twice is better than never
        var (clan, known, now) = (poll.Clan!, poll.Known, (ulong)(HV_ServerLayer.TimeInSeconds - ClockDifference));
        Groups.Manager.FetchAllClanActivities(clan, known, (uint)BXManager.Host.clanActivityPollConfig.pollSize, tag, () =>
        {
            if ((poll.Clan, poll.Known) == (clan, known))   // else another poll has begun since
                poll.Known = now;
        });
    }
}
