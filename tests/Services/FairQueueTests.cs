namespace Services.Tests;

public sealed class FairQueueTests
{
    static void Ask(FairQueue queue, string address, string login, int times = 1)
    {
        for (var i = 0; i < times; i++)
            queue.Add(new Job<int>(new(address, login), _ => i));
    }

    /// Lets the next one take 20 ms.
    static string? Serve(FairQueue queue)
    {
        var job = queue.TryTake()!;
        job.Took = TimeSpan.FromMilliseconds(20);
        queue.Finish(job);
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
}
