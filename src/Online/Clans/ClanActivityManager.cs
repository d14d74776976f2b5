namespace Brevix;

/// <summary>Polls one clan's news. It arrives by the same events as news that the game asks for itself.</summary>
public static class ClanActivityManager
{
    sealed class Poll
    {
        public BXClan? Clan;

        /// <summary>All news up to this time is known. In seconds since 1970 by the server's clock; 0 if nothing is known.</summary>
        public ulong LastKnownTime;
        public bool IsDone;
        public RunningTask? Loop;
    }

    static readonly PerGame<Poll> poll = new();

    /// <summary>Fetches the news since a time in UTC, or all, and then new ones. A running poll changes to this clan with its next fetch.</summary>
    public static void StartActivityPoll(BXClan clan, DateTime? since = null, bool onetime = false, string? TAG = null)
    {
        var current = poll.Value;
        current.Clan = clan;
        current.LastKnownTime = since is { } time ? (ulong)Timer.ConvertToUnixTime(time) : 0;
        current.IsDone = false;
        if (current.Loop is null or { HasEnded: true })
            current.Loop = BXManager.RequiredInstance.StartTask(MainLoop(current, onetime, TAG));
    }

    public static void StopActivityPoll() => poll.Value.IsDone = true;

    /// <summary>Fetches the clan's news since the last fetch, besides the regular polls.</summary>
    public static void FetchNextActivities(string? TAG = null)
    {
        if (poll.Value.Clan != null)
            Fetch(poll.Value, TAG);
    }

    static Steps MainLoop(Poll poll, bool onetime, string? tag)
    {
        while (!poll.IsDone)
        {
            var config = BXManager.RequiredInstance.clanActivityPollConfig;
            BXManager.Note(() => "firing clan activity fetch request..");
            Fetch(poll, tag);
            if (onetime)
                yield break;

            BXManager.Note(() => $"clan activity loop: sleeping for {config.pollInterval} seconds");
            yield return Wait.Seconds(config.pollInterval);
        }
    }

    /// <summary>Fetches all news since the last successful fetch.</summary>
    static void Fetch(Poll poll, string? tag)
    {
        const int ClockDifference = 5;   // seconds; rather get news twice than miss some
        var clan = poll.Clan!;
        var since = poll.LastKnownTime;
        var now = (ulong)(HV_ServerLayer.TimeInSeconds - ClockDifference);
        Groups.Manager.FetchAllClanActivities(clan, since, (uint)BXManager.RequiredInstance.clanActivityPollConfig.pollSize, tag, () =>
        {
            if ((poll.Clan, poll.LastKnownTime) == (clan, since))   // else another poll has begun meanwhile
                poll.LastKnownTime = now;
        });
    }
}
