/*
 * Checks how Q_Animation turns a time into a position and how Q_Animator plays a list of such
 * animations on an object. The first tests ask for curves and positions directly, without a game.
 * The others run an animator inside a Game and follow its offsets, its queue position, pauses,
 * loops and fading.
 */
namespace Kestrova.Tests;

public class PanelAnimatorTests
{
    static Q_Animation CreateSlide(string name, float duration, params Vector4[] places)
    {
        var slide = new Q_Animation(name) { duration = duration };
        slide.animPosition.Set(places);
        return slide;
    }

    /// <summary>
    /// Half-way, EaseIn has reached 0.5 * 0.5 = 0.25 and EaseOut 1 - 0.25 = 0.75. Bell rises to 1
    /// and falls back, so an animation with it ends where it began.
    /// </summary>
    [Theory]
    [InlineData(Q_Animation.TweenType.EaseIn, 0.25f, 1)]
    [InlineData(Q_Animation.TweenType.EaseOut, 0.75f, 1)]
    [InlineData(Q_Animation.TweenType.EaseInOut, 0.5f, 1)]
    [InlineData(Q_Animation.TweenType.FastInOut, 0.5f, 1)]
    [InlineData(Q_Animation.TweenType.Bell, 1, 0)]
    public void Each_tween_type_has_its_curve(Q_Animation.TweenType type, float middle, float end)
    {
        var curve = Q_Animation.GetTween(type);
        Assert.Equal([0, middle, end], [curve(0), curve(0.5f), curve(1)]);
    }

    [Theory]
    [InlineData(false, 7.5f, 22.5f)]
    [InlineData(true, 5, 20)]
    public void Longer_steps_take_longer_unless_all_count_the_same(bool equally, float early, float late)
    {
        // The steps are 10 and 20 long. By length, a quarter of the time covers 0.25 * 30 = 7.5.
        // When steps count the same, each takes half the time, so a quarter is the middle of the
        // first step, at 5.
        var slide = CreateSlide("", 1, default, new(10, 0, 0, 0), new(30, 0, 0, 0));
        slide.weightKeyframesEqually = equally;
        Assert.Equal([early, late, 30], [slide.PositionAt(0.25f).X, slide.PositionAt(0.75f).X, slide.PositionAt(1).X]);
        // Equal places give a path of length zero, which must not lead to a division by it.
        Assert.Equal(4, CreateSlide("", 1, new(4), new(4), new(4)).PositionAt(0.5f).X);
    }

    [Fact]
    public void A_spline_goes_through_its_inner_nodes()
    {
        // The nodes are 1, 4, 9, 16 and 25. The outer two only shape the curve, so it runs from 4
        // to 16.
        var slide = CreateSlide("", 1, [.. Enumerable.Range(1, 5).Select(i => new Vector4(i * i, 0, 0, 0))]);
        slide.animPosition.splineType = Q_SplineEvaluator.SplineType.Interpolation;
        Assert.Equal([4, 9, 16], [slide.PositionAt(0).X, slide.PositionAt(0.5f).X, slide.PositionAt(1).X]);
        // Three nodes remain, with just one inner node and so no stretch to follow; the position
        // is then zero.
        slide.animPosition.frames.RemoveRange(0, 2);
        Assert.Equal(0, slide.PositionAt(0.5f).X);
    }

    [Fact]
    public void Animations_play_one_at_a_time_around_where_their_object_stands()
    {
        using var game = new Game();
        var o = new SceneObject("panel");
        var animator = o.Add<Q_Animator>(a =>
        {
            a.setStartingState = true;
            a.animations = [CreateSlide("TurnOnPanel", 1, new(-90, 0, 0, 0), default), CreateSlide("TurnOffPanel", 1, default, new(60, 0, 0, 0))];
        });
        Assert.Equal(-90, o.LocalPosition.X);
        // Moving the object during an animation moves the place that the offsets count from. It
        // stood at 0 - 90, so that place is now 500, and half-way through the slide it is near 500
        // - 45 = 455.
        o.LocalPosition += new Vector3(500, 0, 0);

        animator.Play();
        game.Run(0.5f);
        Assert.InRange(o.LocalPosition.X, 450, 460);
        // Ignored, because TurnOnPanel is still playing. If it were queued, the animator would be
        // busy at 1.1 seconds, and the object would be past 500.
        animator.Play("TurnOffPanel");
        game.Run(0.6f);
        Assert.Equal(500, o.LocalPosition.X);
        Assert.Equal(1, animator.NextAnimation);
        Assert.False(animator.IsAnimating);

        var end = animator.Play("TurnOffPanel")!;
        animator.Pause();
        game.Run(2);
        Assert.Equal(500, o.LocalPosition.X);
        // Without a name, Play goes on with the paused animation. The handle from the first call
        // stays valid and tells when it ends.
        animator.Play();
        Assert.True(game.RunUntil(() => end.HasEnded, 1.1f));
        Assert.Equal(560, o.LocalPosition.X);
        Assert.Equal(0, animator.NextAnimation);

        animator.Play("TurnOffPanel");
        game.Run(0.5f);
        // Switching the object off in mid-slide takes the offset away again, so it is back at 500.
        o.Active = false;
        Assert.Equal(500, o.LocalPosition.X);
    }

    [Fact]
    public void A_loop_in_real_time_goes_on_in_a_pause()
    {
        using var game = new Game();
        var played = "";
        var animator = new SceneObject("o").Add<Q_Animator>(a =>
        {
            a.playOnEnable = true;
            a.loop = true;
            a.useUnscaledDeltaTime = true;
            a.animations = [new("a") { duration = 0.2f }, new("b") { duration = 0 }, new("c") { duration = 0.1f, delay = 0.1f }];
        });
        Time.Scale = 0;
        for (var frame = 0; frame < 30; frame++)
        {
            var currentName = animator.animations[animator.NextAnimation].animationName;
            // Adds a name when it differs from the last one, so many frames of one animation count
            // once. "b" has no length and may or may not be caught between two frames, which is
            // why the check leaves it out.
            played += played.EndsWith(currentName) ? "" : currentName;
            game.Step();
        }

        Assert.StartsWith("acac", played.Replace("b", ""));
    }

    [Fact]
    public void Children_fade_and_keep_their_tints()
    {
        using var game = new Game();
        var o = new SceneObject("button");
        var label = o.Text("label", colour: Look.Amber);
        // Lies one level deeper than the label and must keep its colour, as the fade reaches
        // direct children alone.
        var inner = o.Box().Text("inner");
        var animator = o.Add<Q_Animator_UGUI>(a =>
        {
            var fade = new Q_Animation("fade") { animateChildrenColor = true, animateAlphaOnly = true };
            // Both frames have black as their colour and differ in alpha, so without
            // animateAlphaOnly the label would lose its amber.
            fade.animColor.frames = [new(0, 0, 0, 1), default];
            a.animations = [fade];
        });
        animator.SetAnimationToTime("fade", 1);
        Assert.Equal(Look.Amber.WithAlpha(0), label.Colour);
        Assert.Equal(Look.PrimaryText, inner.Colour);
    }
}
