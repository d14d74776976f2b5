namespace Services;

/// <summary>Reminders that a game sets for its player. They come with the player's messages.</summary>
static class Timers
{
    const int MaxOpen = 50;

    sealed record Timer(long Id, string Player, long Period, long Due);

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.GetWithSideEffects($"timer/{BackendEndpoints.PlayerPath}/add", Access.PlayerInPath, call =>
        {
            var period = call.Fields.GetNumber("period", 0, 0, int.MaxValue);
            var wait = period > 0 ? period : call.Fields.GetNumber("timeout", 0, 0, int.MaxValue);
            if (wait == 0)
                throw Refusal.BadRequest("'period' or 'timeout' must be 1 second or more.");

            if (call.Db.One<long>("SELECT count(*) FROM timer WHERE player = @Player", new { call.Player }) >= MaxOpen)
                throw Refusal.Limit($"A player can have at most {MaxOpen} timers.");

            var id = call.Db.One<long>("INSERT INTO timer (player, period, due) VALUES (@Player, @period, @due) RETURNING id",
                new { call.Player, period, due = call.Now + wait });
            return new { timer_id = $"{id}" };
        });
        endpoints.GetWithSideEffects("timer/{timer}/cancel", Access.Player, call =>
        {
            var timer = call.Db.One<Timer>("SELECT id, player, period, due FROM timer WHERE id = @id AND player = @Player",
                new { id = long.TryParse(call["timer"], out var id) ? id : 0, call.Player }) ?? throw Refusal.NotFound("There is no such timer.");
            FinishOrRepeat(call, timer, "cancelled");
            return null;
        });
    }

    public static void Fire(Call call)
    {
        foreach (var timer in call.Db.All<Timer>("SELECT id, player, period, due FROM timer WHERE player = @Player AND due <= @Now ORDER BY due",
            new { call.Player, call.Now }))
            FinishOrRepeat(call, timer, "completed");
    }

    static void FinishOrRepeat(Call call, Timer timer, string status)
    {
        var repeats = timer.Period > 0;
        if (repeats && status == "completed")
            call.Db.Execute("UPDATE timer SET due = @due WHERE id = @Id",
                new { timer.Id, due = timer.Due + ((call.Now - timer.Due) / timer.Period + 1) * timer.Period });
        else
            call.Db.Execute("DELETE FROM timer WHERE id = @Id", new { timer.Id });

        var details = new { timer_id = $"{timer.Id}", status, at_time = timer.Due, timer_type = repeats ? "periodic" : "one_shot" };
        Mailbox.SendText(call, timer.Player, Reply.Json(new { msg = "timer", @event = new { @event = details } }));
    }
}
