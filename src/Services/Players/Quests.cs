/*
 * Serves the list of quests and each player's progress in them. A change reads the progress with
 * GetProgress, alters a copy and hands it to Save, which writes the whole row and shows it. A
 * quest without a row counts as inactive, and its row appears with the first Save. Status and
 * counters change through separate requests, and neither affects the other.
 */
using System.Text.Json;

namespace Services;

/// <summary>Tasks whose progress the game counts and the services keep, from data/services/quests.json.</summary>
static class Quests
{
    const int MaxCounters = 50;
    const int MaxCountersLength = 4 * 1024;

    static readonly string[] states = ["complete", "active", "in_progress", "inactive"];

    sealed record Progress(string Quest, string Status, string Counters, long Completions);

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get("quests", Access.Player, call => new { quests = call.Fields["deleted"] == "1" ? [] : call.Context.Data.Quests.Values });
        endpoints.Get($"quests/{BackendEndpoints.PlayerPath}", Access.PlayerInPath, call =>
        {
            // A missing or empty status and 'all' mean no filter. An unknown one matches no quest
            // and gives an empty list.
            var status = call.Fields["status"] is "all" or "" or null ? null : call.Fields["status"];
            // Goes through the known quests, not the stored rows, so untouched quests appear too,
            // and Show finds each quest it looks up.
            return new
            {
                user_quests = call.Context.Data.Quests.Keys.Select(quest => GetProgress(call, quest)).Where(progress => status == null || progress.Status == status)
                    .Select(progress => Show(call, progress)),
            };
        });
        endpoints.Post($"quests/{{quest}}/{BackendEndpoints.PlayerPath}", Access.PlayerInPath, call =>
        {
            var before = GetProgress(call, RequireQuestId(call));
            var status = call.Fields.RequireText("status");
            if (!states.Contains(status))
                throw Refusal.BadRequest($"'status' must be one of {string.Join(", ", states)}.");

            // Only the step into 'complete' counts: from 'active' with 2 completions it gives 3,
            // and sending 'complete' again leaves 3.
            var isDone = status == "complete" && before.Status != status;
            return Save(call, before with { Status = status, Completions = before.Completions + (isDone ? 1 : 0) });
        });
        endpoints.Post($"quests/{{quest}}/{BackendEndpoints.PlayerPath}/progress", Access.PlayerInPath, call =>
        {
            var before = GetProgress(call, RequireQuestId(call));
            var counters = JsonSerializer.Deserialize<Dictionary<string, double>>(before.Counters)!;
            // A sent value replaces its counter, so 5 stored and 2 sent leave 2. Counters that
            // aren't sent stay.
            foreach (var (name, value) in call.Fields.All.Where(field => field.Name != "secret_key"))
                counters[name] = Fields.ParseAmount(name, value);

            // The limit applies to the whole JSON text, names and punctuation included, and is
            // checked before saving.
            var countersJson = Reply.Json(counters);
            return counters.Count <= MaxCounters && countersJson.Length <= MaxCountersLength
                ? Save(call, before with { Counters = countersJson })
                : throw Refusal.Limit($"A quest can have at most {MaxCounters} counters, of {MaxCountersLength} characters together.");
        });
    }

    /// <summary>
    /// Accepts the spellings that Guid parses, such as with dashes or capitals, and returns 32
    /// small hexadecimal digits, the form used as key for quests and rows.
    /// </summary>
    static string RequireQuestId(Call call) =>
        Guid.TryParse(call["quest"], out var id) && call.Context.Data.Quests.ContainsKey($"{id:N}") ? $"{id:N}" : throw Refusal.NotFound("There is no such quest.");

    static Progress GetProgress(Call call, string quest) => call.Db.One<Progress>(
        "SELECT quest, status, counters, completions FROM quest WHERE player = @Player AND quest = @quest", new { call.Player, quest })
        ?? new(quest, "inactive", "{}", 0);

    static object Save(Call call, Progress progress)
    {
        // Overwrites all three values, so pass a changed copy of what GetProgress returned, or the
        // rest is lost.
        call.Db.Execute("""
            INSERT INTO quest (player, quest, status, counters, completions) VALUES (@Player, @Quest, @Status, @Counters, @Completions)
            ON CONFLICT (player, quest) DO UPDATE SET status = @Status, counters = @Counters, completions = @Completions
            """, new { call.Player, progress.Quest, progress.Status, progress.Counters, progress.Completions });
        return new { user_quest = Show(call, progress) };
    }

    static object Show(Call call, Progress progress) => new
    {
        status = progress.Status,
        progress = JsonElement.Parse(progress.Counters),
        completion_count = progress.Completions,
        quest = call.Context.Data.Quests[progress.Quest],
    };
}
