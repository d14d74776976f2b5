/*
 * Checks the server's clock and timers: the requests and events of each call, the values that
 * arrive with the events, and the conversion between Unix seconds and DateTime. Calls go through a
 * FakeBackend, whose AnswerFields must be set before the call that is to read them.
 */
namespace Kestrova.Tests;

public class ClockTests
{
    [Fact]
    public void The_backend_knows_the_time_and_keeps_timers()
    {
        using var backend = new FakeBackend();
        const string Failed = "OnTimerAddFailed";
        const string Answer = """ "timer_id":"5" """;
        // The timer type picks the field that carries the 600 seconds: period for a periodic
        // timer, which is the default, timeout for a one-shot, and none at all for an unknown
        // type.
        backend.Check(
            new("GET timer/current_time", "OnCurrentTimeRequestSuccess", "OnCurrentTimeRequestFailed",
                _ => Brevix.Timer.GetCurrentTime(FakeBackend.Tag), """ "timestamp":90 """),
            new("GET timer/guest/abc/add period=600", "OnTimerAddSuccess", Failed,
                user => Brevix.Timer.AddTimer(user, 600, TAG: FakeBackend.Tag), Answer),
            new("GET timer/guest/abc/add timeout=600", "OnTimerAddSuccess", Failed,
                user => Brevix.Timer.AddTimer(user, 600, TimerType.TIMER_ONE_SHOT, FakeBackend.Tag), Answer),
            new("GET timer/guest/abc/add", "OnTimerAddSuccess", Failed,
                user => Brevix.Timer.AddTimer(user, 600, TimerType.TIMER_UNKNOWN, FakeBackend.Tag), Answer),
            new("GET timer/5/cancel", "OnTimerCancelSuccess", "OnTimerCancelFailed",
                _ => new Brevix.Timer { timer_id = "5" }.Cancel(FakeBackend.Tag)));

        backend.AnswerFields = """ "timestamp":90 """;
        backend.CallAndCollectEvents(_ => Brevix.Timer.GetCurrentTime());
        // One answer delivers the time twice, as Unix seconds and as a DateTime.
        Assert.Equal(90, backend.GetReceived<long>());
        Assert.Equal(DateTime.UnixEpoch.AddSeconds(90), backend.GetReceived<DateTime>());
        backend.AnswerFields = Answer;
        backend.CallAndCollectEvents(user => Brevix.Timer.AddTimer(user, 600));
        var timer = backend.GetReceived<Brevix.Timer>();
        Assert.Equal("5", timer.timer_id);
        Assert.Equal(TimerType.TIMER_PERIODIC, timer.type);
        // The clock moves on between the call and this line, so the difference can only shrink
        // below 600; a slow run has 300 seconds to spare.
        Assert.InRange(timer.timestamp - Brevix.Timer.ConvertToUnixTime(DateTime.UtcNow), 300, 600);
    }

    /// <summary>
    /// Fractions are cut towards zero, not rounded down: -0.5 gives 0, not -1.
    /// </summary>
    [Theory, InlineData(0.999, 0), InlineData(-0.5, 0), InlineData(-2, -2), InlineData(90.5, 90)]
    public void Seconds_are_cut(double moment, long seconds) =>
        Assert.Equal(seconds, Brevix.Timer.ConvertToUnixTime(Brevix.Timer.ConvertToDateTime(moment)));
}
