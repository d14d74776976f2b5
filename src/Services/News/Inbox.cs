/*
 * Answers the game's inbox request with a single message that announces the running season in the
 * language the request names. The season's id, start and end become the message's id and times, so
 * the message changes with the season, and nothing is stored about who has read it.
 */
namespace Services;

/// <summary>Messages to all players. The game never confirms what it has taken, so they hold nothing that must not be paid twice.</summary>
static class Inbox
{
    /// <summary>The data of a message that brings no reward.</summary>
    const string NoReward = "1;0|0|0";

    sealed record RequestBody(string? game_id = null, string? lan = null);

    public static void Map(PluginEndpoints endpoints, ServiceContext context)
    {
        var texts = new Lazy<Dictionary<string, Dictionary<string, string>>>(() => context.Data.ReadTexts("inbox.tsv"));
        endpoints.PostReadOnly("inbox", call =>
        {
            var request = call.Body<RequestBody>();
            endpoints.CheckGame(request?.game_id);
            var now = call.Context.Time.GetUtcNow();
            // First throws if no season is running, so the calendar has to have one at any time of
            // a request.
            var season = call.Context.Data.Calendar.GetRunning(now).First(league => league.IsSeason);
            // The English text is looked up even if the language is found, so a key without one
            // throws.
            string Text(string key) => texts.Value[key].GetValueOrDefault(request!.lan ?? "", texts.Value[key]["English"]);
            return endpoints.Encrypt(new
            {
                status = "ok",
                sortBy = "expire_ts",
                rewardVersion = $"{season.Id}.{request!.lan}",
                serverTime = now.ToUnixTimeMilliseconds(),
                rewardResponseList = new[]
                {
                    new
                    {
                        rwd_id = int.Parse(season.Id),
                        rwd_name = Text("News_Season"),
                        rwd_data = NoReward,
                        description = Text("News_Season_Text"),
                        create_ts = season.Start.ToUnixTimeMilliseconds(),
                        expire_ts = season.End.ToUnixTimeMilliseconds(),
                        priority = 1,
                    },
                },
            });
        });
    }
}
