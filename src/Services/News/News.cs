using System.Text.Json;

namespace Services;

/// <summary>Cards of the home screen: what runs, what comes next and what has just begun or ended, and those of data/services/news.json.</summary>
static class News
{
    const int NewSeasonDays = 7;
    const int ResultDays = 1;

    sealed record RequestBody(string? gameId = null, Dictionary<string, string>? newsFeedsOnDevice = null);

    sealed record Feed(int feedId, int position, string feedVersion, string feedName, string urlBanner, string callOfAction, bool isExternalURL = false)
    {
        public string language => "English";
        public bool isNew => true;
        public bool canShow => true;
    }

    public static void Map(PluginWire wire, ServiceContext context)
    {
        var storedFeeds = new Lazy<Feed[]>(() => context.Data.Read<Feed[]>("news.json"));
        wire.Post("news", call =>
        {
            var request = call.Body<RequestBody>();
            wire.CheckGame(request?.gameId);
            var knownFeeds = request!.newsFeedsOnDevice ?? [];
            var feeds = storedFeeds.Value.Concat(GetEventCards(call.Context)).ToList();
            return wire.CompressAndEncrypt(new
            {
                isError = false,
                errorCode = 0,
                status = "ok",
                errorMsg = "",
                newsFeeds = feeds.Where(feed => knownFeeds.GetValueOrDefault($"{feed.feedId}") != feed.feedVersion),
                deletedNewsFeed = knownFeeds.Keys.Where(id => feeds.All(feed => $"{feed.feedId}" != id)).Select(id => int.TryParse(id, out var number) ? number : 0),
            });
        });
    }

    static IEnumerable<Feed> GetEventCards(ServiceContext context)
    {
        var now = context.Time.GetUtcNow();
        if (context.Data.Calendar.GetRunning(now).FirstOrDefault(league => !league.IsSeason) is { } running)
            yield return CreateCard(running, 100, "RUNNING_EVENT", "News_EventRunning", running);

        var next = context.Data.Calendar.GetUpcoming(now).First(league => !league.IsSeason);
        yield return CreateCard(next, 90, "UPCOMMING_EVENT", "News_EventNext", next);
        if (context.Data.Calendar.GetRunning(now).FirstOrDefault(league => league.IsSeason) is { } season && now < season.Start.AddDays(NewSeasonDays))
            yield return CreateCard(season, 80, "NONE", "News_Season", next);   // a season has no picture of a place

        if (context.Data.Calendar.GetLeagues(now.AddDays(-ResultDays), now).LastOrDefault(league => !league.IsSeason && league.End <= now) is { } last)
            yield return CreateCard(last, 70, "NONE", "News_EventOver", last);
    }

    /// <summary>
    /// The title is the key of a text that the game has in all its languages. A game gets a card again when its version changes: here, when a coming event
    /// has begun.
    /// </summary>
    static Feed CreateCard(League league, int position, string navigation, string title, League picturedLeague) => new(
        int.Parse(league.Id), position, feedVersion: navigation, feedName: title, urlBanner: "", callOfAction: Reply.Json(new
    {
        Category = "EVENT",
        Navigation = navigation,
        Name = title,
        BannerImage = picturedLeague.Picture,
        StartTime = league.Start.ToUnixTimeSeconds(),
        EndTime = league.End.ToUnixTimeSeconds(),
        TimerBase = navigation != "NONE",
    }));
}
