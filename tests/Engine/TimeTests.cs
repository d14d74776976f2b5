/*
 * Checks the timing of delayed and repeated calls, of tasks that wait, and of tweens. Clockwork
 * and Walker write down when or in what order their code ran, and the tests compare that record
 * after running the game for a set time. The expected numbers rest on a step of a thirtieth of a
 * second, so 0.1 s is three frames.
 */
namespace Engine.Tests;

public class TimeTests
{
    sealed class Clockwork : Component
    {
        public readonly List<long> Frames = [];
        public string Order = "";

        public void Tick() => Frames.Add(Time.FrameCount);
        public void A() => Order += "a";
        public void B() => Order += "b";
    }

    /// <summary>
    /// Logs a digit at each stage of a task, so the log shows how far it came and in which order
    /// the inner task ran.
    /// </summary>
    sealed class Walker : Component
    {
        public string Log = "";
        public bool IsFreed;

        public Steps Walk()
        {
            try
            {
                Log += "1";
                yield return NextFrame;
                Log += "2";
                yield return Until(StartTask(Inner()));
                Log += "4";
                // Stopping the running task takes effect at its next yield, so "5" is still logged
                // and "never" is not.
                StopTask(nameof(Walk));
                Log += "5";
                yield return NextFrame;
                Log += "never";
            }
            finally
            {
                // Runs both when the task is stopped and when its owner is switched off, because
                // ending an iterator early executes its finally blocks.
                IsFreed = true;
            }
        }

        Steps Inner()
        {
            yield return Seconds(0.1f);
            Log += "3";
        }
    }

    [Fact]
    public void A_repeated_call_never_drifts()
    {
        using var game = new Game();
        var clockwork = new SceneObject("o").Add<Clockwork>();
        clockwork.Every(0.1f, clockwork.Tick);
        game.Run(120);
        // 120 s hold 1200 calls, on frames 3, 6, 9 and so on up to 3600. A rounding error that
        // added up would shift the later ones.
        Assert.Equal(Enumerable.Range(1, 1200).Select(i => i * 3L), clockwork.Frames);
    }

    [Fact]
    public void Calls_due_together_run_in_the_order_of_asking_and_can_be_taken_back()
    {
        using var game = new Game();
        var clockwork = new SceneObject("o").Add<Clockwork>();
        clockwork.After(0.2f, clockwork.B);
        clockwork.After(0.1f, clockwork.A);
        clockwork.After(0.2f, clockwork.A);
        clockwork.After(0.3f, clockwork.B);
        game.Run(0.2f);
        // "a" is due at 0.1. At 0.2 B comes before A, as it was asked for first, which makes
        // "aba".
        Assert.Equal("aba", clockwork.Order);
        Assert.True(clockwork.IsPending(clockwork.B));
        clockwork.CancelCall(clockwork.B);
        game.Run(1);
        Assert.Equal("aba", clockwork.Order);
    }

    [Fact]
    public void Calls_outlive_switching_off_and_tasks_do_not()
    {
        using var game = new Game();
        var o = new SceneObject("o");
        var clockwork = o.Add<Clockwork>();
        var walker = o.Add<Walker>();
        clockwork.After(0.1f, clockwork.A);
        // The task runs at once up to its first wait, so "1" is logged before the object is
        // switched off.
        walker.StartTask(walker.Walk());
        o.Active = false;
        game.Run(1);
        Assert.Equal("a", clockwork.Order);
        Assert.Equal("1", walker.Log);
        Assert.True(walker.IsFreed);
    }

    [Fact]
    public void A_task_runs_to_its_waits_and_waits_for_others()
    {
        using var game = new Game();
        var walker = new SceneObject("o").Add<Walker>();
        var task = walker.StartTask(walker.Walk());
        Assert.Equal("1", walker.Log);
        game.Step();
        Assert.Equal("12", walker.Log);
        // Covers the inner wait of 0.1 s. The outer task goes on in the same step in which the
        // inner one ends.
        game.Run(0.1f);
        Assert.Equal("12345", walker.Log);
        Assert.True(task.HasEnded && walker.IsFreed);
    }

    [Fact]
    public void Nothing_in_game_time_moves_while_its_scale_is_zero()
    {
        using var game = new Game();
        var clockwork = new SceneObject("o").Add<Clockwork>();
        clockwork.After(0.1f, clockwork.A);
        Time.Scale = 0;
        game.Run(1);
        Assert.Equal("", clockwork.Order);
        // Real time goes on while game time stands still.
        Assert.Equal(1, Time.RealNow, 3);
        Time.Scale = 1;
        // The whole 0.1 s is still to wait, as none of it passed at scale 0.
        game.Run(0.1f);
        Assert.Equal("a", clockwork.Order);
    }

    [Fact]
    public void A_tween_can_begin_anew_when_it_or_another_ends()
    {
        using var game = new Game();
        var o = new SceneObject("o");
        var log = "";
        var first = new Tween(o, 0.1f, _ => { }) { Completed = () => log += "a" };
        _ = new Tween(o, 0.1f, _ => { }) { Completed = () => first.Restart() };
        Tween? again = null;
        again = new(o, 0.1f, _ => { })
        {
            Completed = () =>
            {
                log += "b";
                if (log.Count(letter => letter == 'b') < 3)
                    again!.Restart();
            },
        };
        game.Run(2);
        // After 0.1 s the first tween logs "a" and is restarted by the second, then the third logs
        // "b" and restarts itself. After 0.2 s this gives "ab" again, but nothing restarts the
        // first any more. After 0.3 s the third logs its last "b".
        Assert.Equal("ababb", log);
    }
}
