/*
 * Compares a RoomClock with a simulated server, on a clock that moves when the test says so.
 */
namespace Kestrova.Tests;

public sealed class RoomClockTests
{
    [Theory]
    [InlineData(1000, 0)]
    [InlineData(1000, 40)]
    [InlineData(int.MaxValue - 5000, 40)]
    public void The_clock_shows_the_servers_time_however_far_the_server_is_also_when_it_overflows(int start, int latencyMs)
    {
        var time = new MovableClock();
        var clock = new RoomClock(time);
        var begun = time.GetTimestamp();
        // The sum may wrap: from int.MaxValue - 5000 it turns negative after 5001 ms, in the third
        // round of 2080 ms.
        int Server() => unchecked(start + (int)time.GetElapsedTime(begun).TotalMilliseconds);
        void Pass(int milliseconds) => time.Move(TimeSpan.FromMilliseconds(milliseconds));
        var welcome = Server();
        Pass(latencyMs);
        clock.SetEstimate(welcome);
        for (var i = 0; i < 6; i++)
        {
            var sentAt = clock.LocalMilliseconds;
            Pass(latencyMs);
            var answer = Server();
            Pass(latencyMs);
            // With a latency of 40 ms, the answer is 40 ms old on arrival and the measured round
            // trip is 80 ms.
            clock.SetFromReply(answer, clock.Since(sentAt));
            Pass(2000);
            Assert.InRange(unchecked(clock.Now - Server()), -1, 1);
        }
    }
}
