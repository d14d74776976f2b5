using System.Diagnostics;

namespace Services.Tests;

public sealed class FairQueueTests
{
    static void Ask(FairQueue queue, string address, string login, int times = 1, string kind = "payment")
    {
        for (var i = 0; i < times; i++)
            queue.Add(new Job<int>(new(address, login, kind), _ => i));
    }

    /// <summary>Finishes the next job as if it had taken this long. Returns its login.</summary>
    static string Serve(FairQueue queue, double milliseconds = 20)
    {
        var job = queue.Take()!;
        job.Took = TimeSpan.FromMilliseconds(milliseconds);
        queue.Count(job);
        return job.Sender.Login;
    }

    [Theory, InlineData("elsewhere"), InlineData("here")]
    public void Nobody_waits_for_all_that_somebody_else_asks(string address)
    {
        var queue = new FairQueue(mostOfOne: int.MaxValue);
        Ask(queue, "here", "thief", times: 100);
        Assert.Equal("thief", Serve(queue));
        Ask(queue, address, "Ada");
        Assert.Equal("Ada", Serve(queue));
    }

    [Fact]
    public void One_address_leaves_threads_to_others()
    {
        var queue = new FairQueue(mostOfOne: 2);
        Ask(queue, "here", "thief", times: 3);
        Assert.Equal(["thief", "thief", null], Enumerable.Range(0, 3).Select(_ => queue.TryTake()?.Sender.Login));
        Ask(queue, "elsewhere", "Ada");
        Assert.Equal("Ada", queue.TryTake()?.Sender.Login);
    }

    /// <summary>Otherwise, a login that sends one expensive deletion after the other would delay all payments, and the batches that they join.</summary>
    [Fact]
    public void A_login_rests_after_an_expensive_change_and_joins_no_batch()
    {
        var queue = new FairQueue(mostOfOne: int.MaxValue, rests: true);
        Ask(queue, "here", "thief", times: 2, kind: "deletion");
        var start = Environment.TickCount64;   // the queue's own clock
        Serve(queue, 150);
        Ask(queue, "here", "Ada", times: 2);
        Assert.Equal(["Ada", "Ada", null], Enumerable.Range(0, 3).Select(_ => queue.TryTake()?.Sender.Login));
        Assert.Equal("thief", Serve(queue));
        Assert.InRange(Environment.TickCount64 - start, 300, long.MaxValue);
    }

    /// <summary>Otherwise, they would wait until everybody else has had as much time as each deletion took.</summary>
    [Fact]
    public void Classmates_of_a_thief_dont_wait_for_expensive_deletions()
    {
        var queue = new FairQueue(mostOfOne: int.MaxValue);
        Ask(queue, "school", "thief", kind: "deletion");
        Serve(queue, 100);
        Ask(queue, "elsewhere", "Bora", times: 100);
        for (var i = 0; i < 6; i++)
            Assert.Equal("Bora", Serve(queue));

        Ask(queue, "school", "thief", kind: "deletion");
        Assert.Equal("thief", Serve(queue, 100));
        Ask(queue, "school", "Ada");
        Assert.Equal("Ada", Serve(queue));
    }

    /// <summary>Guests cost nothing, so a thief can always bring another one who hasn't used anything.</summary>
    [Fact]
    public void Nobody_waits_for_an_endless_row_of_new_guests()
    {
        var queue = new FairQueue(mostOfOne: int.MaxValue);
        var clock = Stopwatch.StartNew();
        Ask(queue, "here", "Ada", times: 2);
        Serve(queue, 0.1);
        do
        {
            Ask(queue, "here", $"guest {clock.Elapsed}");
            Assert.True(clock.Elapsed < TestTimeout.Max);
        }
        while (Serve(queue, 0.1) != "Ada");
    }

    /// <summary>Games keep their login for years. What a player has used before must not put them behind everybody who logs in anew.</summary>
    [Fact]
    public async Task A_player_who_has_paused_waits_for_nobody_who_comes_later()
    {
        var queue = new FairQueue(mostOfOne: int.MaxValue);
        Ask(queue, "here", "Ada");
        Serve(queue, 0.5);
        await Task.Delay(1000);
        Ask(queue, "here", "Ada");
        Ask(queue, "here", "guest");
        Assert.Equal("Ada", Serve(queue));
    }
}
