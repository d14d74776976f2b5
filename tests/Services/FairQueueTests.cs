using System.Diagnostics;

namespace Services.Tests;

public sealed class FairQueueTests
{
    static void AddJobs(FairQueue queue, string address, string login, int times = 1, string kind = "payment")
    {
        for (var i = 0; i < times; i++)
            queue.Add(new Job<int>(new(address, login, kind), _ => i));
    }

    /// <summary>Finishes the next job as if it had taken this long. Returns its login.</summary>
    static string FinishNextJob(FairQueue queue, double milliseconds = 20)
    {
        var job = queue.Take()!;
        job.TimeUsed = TimeSpan.FromMilliseconds(milliseconds);
        queue.AddUsedTime(job);
        return job.Sender.Login;
    }

    [Theory, InlineData("elsewhere"), InlineData("here")]
    public void Nobody_waits_for_all_that_somebody_else_asks(string address)
    {
        var queue = new FairQueue(maxPerAddress: int.MaxValue);
        AddJobs(queue, "here", "thief", times: 100);
        Assert.Equal("thief", FinishNextJob(queue));
        AddJobs(queue, address, "Ada");
        Assert.Equal("Ada", FinishNextJob(queue));
    }

    [Fact]
    public void One_address_leaves_threads_to_others()
    {
        var queue = new FairQueue(maxPerAddress: 2);
        AddJobs(queue, "here", "thief", times: 3);
        Assert.Equal(["thief", "thief", null], Enumerable.Range(0, 3).Select(_ => queue.TryTake()?.Sender.Login));
        AddJobs(queue, "elsewhere", "Ada");
        Assert.Equal("Ada", queue.TryTake()?.Sender.Login);
    }

    /// <summary>Otherwise, a login that sends one expensive deletion after the other would delay all payments, and the batches that they join.</summary>
    [Fact]
    public void A_login_rests_after_an_expensive_change_and_joins_no_batch()
    {
        var queue = new FairQueue(maxPerAddress: int.MaxValue, delaysExpensiveRequests: true);
        AddJobs(queue, "here", "thief", times: 2, kind: "deletion");
        var start = Environment.TickCount64;   // the queue's own clock
        FinishNextJob(queue, 150);
        AddJobs(queue, "here", "Ada", times: 2);
        Assert.Equal(["Ada", "Ada", null], Enumerable.Range(0, 3).Select(_ => queue.TryTake()?.Sender.Login));
        Assert.Equal("thief", FinishNextJob(queue));
        Assert.InRange(Environment.TickCount64 - start, 300, long.MaxValue);
    }

    /// <summary>Otherwise, they would wait until everybody else has had as much time as each deletion took.</summary>
    [Fact]
    public void Classmates_of_a_thief_dont_wait_for_expensive_deletions()
    {
        var queue = new FairQueue(maxPerAddress: int.MaxValue);
        AddJobs(queue, "school", "thief", kind: "deletion");
        FinishNextJob(queue, 100);
        AddJobs(queue, "elsewhere", "Bora", times: 100);
        for (var i = 0; i < 6; i++)
            Assert.Equal("Bora", FinishNextJob(queue));

        AddJobs(queue, "school", "thief", kind: "deletion");
        Assert.Equal("thief", FinishNextJob(queue, 100));
        AddJobs(queue, "school", "Ada");
        Assert.Equal("Ada", FinishNextJob(queue));
    }

    /// <summary>Guests cost nothing, so a thief can always bring another one who hasn't used anything.</summary>
    [Fact]
    public void Nobody_waits_for_an_endless_row_of_new_guests()
    {
        var queue = new FairQueue(maxPerAddress: int.MaxValue);
        var clock = Stopwatch.StartNew();
        AddJobs(queue, "here", "Ada", times: 2);
        FinishNextJob(queue, 0.1);
        do
        {
            AddJobs(queue, "here", $"guest {clock.Elapsed}");
            Assert.True(clock.Elapsed < TestTimeout.Max);
        }
        while (FinishNextJob(queue, 0.1) != "Ada");
    }

    /// <summary>Games keep their login for years. What a player has used before must not put them behind everybody who logs in anew.</summary>
    [Fact]
    public async Task A_player_who_has_paused_waits_for_nobody_who_comes_later()
    {
        var queue = new FairQueue(maxPerAddress: int.MaxValue);
        AddJobs(queue, "here", "Ada");
        FinishNextJob(queue, 0.1);
        await Task.Delay(1000);
        AddJobs(queue, "here", "Ada");
        AddJobs(queue, "here", "guest");
        Assert.Equal("Ada", FinishNextJob(queue));
    }
}
