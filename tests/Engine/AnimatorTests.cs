/*
 * Runs a game for set times and compares the model's pose index, or an object's position, with
 * what the clips must give by then. The walker tests share three static clips, whose poses are
 * told apart by their index.
 */
namespace Engine.Tests;

public class AnimatorTests
{
    static readonly Clip walk = new("Walk", 1, loops: true) { FirstPoseIndex = 0, PoseCount = 10 };
    static readonly Clip fall = new("Fall", 0.5f) { FirstPoseIndex = 10, PoseCount = 5 };

    /// <summary>Three steps of firing over each of the ten steps of walking.</summary>
    static readonly Clip fire = new("Fire", 0.3f) { PoseCount = 3, FirstPoseIndexByLegClip = new Dictionary<Clip, int> { [walk] = 100 } };

    static Animator CreateWalker()
    {
        var walker = new SceneObject("walker");
        walker.Add<Model>();
        return walker.Add<Animator>(a => { a.Poses = new([], [walk, fall, fire]); a.InitialClip = "Walk"; });
    }

    [Fact]
    public void Clips_follow_each_other_and_the_last_pose_stays()
    {
        using var game = new Game();
        var walker = CreateWalker();
        game.Run(2.55f);
        // After 2.55 s the walk of 1 s is in its third round at 0.55, which is pose 5 of 10.
        Assert.Equal(5, walker.Model!.PoseIndex);

        walker.Play("Fall");
        game.Run(0.1f);
        Assert.InRange(walker.Model.PoseIndex, 0, 9);   // half of the fade still shows the walk
        game.Run(2);
        // Fall has the poses 10 to 14 and doesn't loop, so it stays at 14.
        Assert.Equal(14, walker.Model.PoseIndex);
        Assert.Equal("Fall", walker.Current);
        Assert.Equal(0.5f, walker.Length("Fall"));
        Assert.Equal(0f, walker.Length("Fly"));
    }

    [Fact]
    public void A_soldier_fires_while_its_legs_walk_on()
    {
        using var game = new Game();
        var walker = CreateWalker();
        game.Run(0.2f);
        walker.PlayUpperBody("Fire");
        game.Run(0.15f);
        // The walk is at 0.35 s, step 3, and the fire at 0.15 of 0.3 s, step 1. Each step of
        // walking has 3 poses from 100 on: 100 + 9 + 1 = 110.
        Assert.Equal(100 + 3 * 3 + 1, walker.Model!.PoseIndex);
        game.Run(0.5f);
        // The shot is over, and the walk, which never stopped, is at 0.85 s.
        Assert.Equal(8, walker.Model.PoseIndex);
        Assert.Equal("Walk", walker.Current);
    }

    [Fact]
    public void A_switch_opens_a_gate_and_closes_it_again()
    {
        using var game = new Game();
        var gate = new SceneObject("gate").Add<Animator>(a =>
            a.Add(new("Open", 2) { Move = (o, progress) => o.Position = new(progress * 4, 0, 0) }));
        gate.Set("Open", true);
        game.Run(1);
        // Halfway through the 2 s the progress is 0.5, so X is 0.5 * 4 = 2.
        Assert.Equal(2, gate.Position.X, 0.1f);
        game.Run(3);
        Assert.Equal(4, gate.Position.X);
        gate.Set("Open", false);
        game.Run(3);
        Assert.Equal(0, gate.Position.X);
    }
}
