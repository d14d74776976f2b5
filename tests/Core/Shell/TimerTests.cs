/*
 * Checks what depends on time: a window that opens and closes, the catching up after the game was
 * closed, the time scale in a pause, and a counter with an interval. The first test passes the
 * time in by hand, while the others use a running Game. Time.Scale is shared by the whole game, so
 * a script that changes it has to put it back.
 */
namespace Kestrova.Tests;

public class TimerTests
{
    [Fact]
    public void A_window_of_time_tells_each_of_its_states_once()
    {
        using var game = new Game();
        var events = new List<string>();
        var window = new TimeManager { StartTimeInSecond = 100, UnlockIntervalInSecond = 50 };   // open from 100 to 150
        window.OnChangeTimerState = state => events.Add(state.ToString());
        window.OnTimerFinish = () => events.Add("finish");

        // An update before OnReset must not tell anything, although 120 lies within the window.
        window.OnUpdate(120);
        Assert.Empty(events);
        window.OnReset();   // starts the timer
        // Before the start the time left runs to the opening, 100 - 90 = 10, and then to the end,
        // 150 - 120 = 30. Afterwards it stays 0 and does not become negative. The three updates
        // from 150 on must tell the end just once.
        foreach (var (time, left) in new[] { (90, 10), (120, 30), (150, 0), (151, 0), (200, 0) })
        {
            window.OnUpdate(time);
            Assert.Equal(left, window.GetRemaingTime);
        }

        Assert.Equal(["UPCOMING", "START", "NONE", "finish", "COMPLETE"], events);
    }

    sealed class Listener : Component, ITimer
    {
        public double ElapsedTime;

        /// <summary>
        /// Adds up all reports, so the long absence and the ticks during the test end up in one
        /// sum.
        /// </summary>
        public void TimelyUpdate(double deltaSeconds) => ElapsedTime += deltaSeconds;
    }

    [Fact]
    public void Every_listener_hears_of_the_time_while_the_game_was_closed()
    {
        using var game = new Game();
        // Pretends that the game was last open five hours ago. This must be written before the
        // timer starts.
        Prefs.Set("DefaultTimeKey", DateTime.UtcNow.AddHours(-5).ToString());
        var o = new SceneObject("rewards");
        var listener = o.Add<Listener>();
        // Two listeners on the same object show that the timer does not stop at the first one it
        // finds.
        var other = o.Add<Listener>();
        o.Add<Timer>(t => t.updateRate = 1);
        game.Run(3);
        // The lower bound is the absence of 18000 seconds. The minute on top leaves room for the
        // three seconds of play and for rounding.
        Assert.InRange(listener.ElapsedTime, 5 * 3600, 5 * 3600 + 60);
        Assert.Equal(listener.ElapsedTime, other.ElapsedTime);
    }

    [Theory]
    [InlineData(GameMode.StoryMode, 0)]
    [InlineData(GameMode.PVPMode, 1)]
    public void A_pause_stops_the_game_but_no_online_match(GameMode mode, float scale)
    {
        using var game = new Game();
        PersistentDataManager.LoadPlayerData("", "");
        // Set after loading the player, so that loading cannot overwrite it.
        PersistentDataManager.gameMode = mode;
        var script = new SceneObject("time").Add<TimeManagerScript>();
        // Switching the script off and on must leave it listening to the pause.
        script.On = false;
        script.On = true;
        MessageManagerScript.PauseGameEvent();
        Assert.Equal(scale, Time.Scale);
        // If the script goes away during a pause, it must give the game its normal speed back, or
        // everything after it would stand still.
        script.Owner.DestroyNow();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_counter_answers_at_its_interval_also_in_a_pause()
    {
        using var game = new Game();
        var counter = new OwnCoroutine(0.15f);
        var answers = 0;
        // With scaled time the counter would not advance at all, so it has to use real frame time.
        Time.Scale = 0;
        for (var frame = 0; frame < 60; frame++)
        {
            game.Step();
            answers += counter.ChectCoroutine() ? 1 : 0;
        }

        Assert.Equal(10, answers);
    }
}
