namespace Services;

/// <summary>Cards of the home screen: what runs, what comes next and what has just begun or ended, and those of data/services/news.json.</summary>
static class News
{
    const int NewSeasonDays = 7;
    const int ResultDays = 1;

    sealed record RequestBody(string? gameId = null, Dictionary<string, string>? newsFeedsOnDevice = null);

    /// <summary>A card as games read it. <paramref name="callOfAction"/> is JSON: its title, its picture, its times, and where it leads.</summary>
    sealed record NewsCard(int feedId, int position, string feedVersion, string feedName, string urlBanner, string callOfAction, bool isExternalURL = false)
    {
        public string language => "English";
        public bool isNew => true;
        public bool canShow => true;
    }

    public static void Map(PluginEndpoints endpoints, ServiceContext context)
    {
        var storedCards = new Lazy<NewsCard[]>(() => context.Data.Read<NewsCard[]>("news.json"));
        endpoints.PostReadOnly("news", call =>
        {
            var request = call.Body<RequestBody>();
            endpoints.CheckGame(request?.gameId);
            var knownVersions = request!.newsFeedsOnDevice ?? [];
            var cards = storedCards.Value.Concat(GetEventCards(call.Context)).ToList();
            return endpoints.CompressAndEncrypt(new
            {
                isError = false,
                errorCode = 0,
                status = "ok",
                errorMsg = "",
                newsFeeds = cards.Where(card => knownVersions.GetValueOrDefault($"{card.feedId}") != card.feedVersion),
                deletedNewsFeed = knownVersions.Keys.Where(id => cards.All(card => $"{card.feedId}" != id)).Select(id => int.TryParse(id, out var number) ? number : 0),
            });
        });
    }

    static IEnumerable<NewsCard> GetEventCards(ServiceContext context)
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
    static NewsCard CreateCard(League league, int position, string navigation, string title, League picturedLeague) => new(
        int.Parse(league.Id), position, feedVersion: navigation, feedName: title, urlBanner: "", callOfAction: Reply.Json(new
    {
        Category = "EVENT",
        Navigation = navigation,
        Name = title,
        BannerImage = picturedLeague.Picture,
        StartTime = league.Start.ToUnixTimeSeconds(),
        EndTime = league.End.ToUnixTimeSeconds(),
        TimerBase = navigation != "NONE",   // whether the card counts down, and is only shown meanwhile
    }));
}
