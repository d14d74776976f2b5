/*
 * Checks the order of a component's calls from creation to destruction, and how scenes, signals,
 * errors and tags behave around them. Small components write a word to a shared diary from their
 * callbacks; a test steps the game and compares the whole text. ReadAndClear empties the diary, so
 * an assertion sees only what was written since the last reading. Some tests read without a Step,
 * to show what happens at once and what waits.
 */
namespace Engine.Tests;

public class LifeCycleTests
{
    sealed class Diary
    {
        public string Text = "";
    }

    /// <summary>
    /// Static, so that components can write to it without knowing the test, but the text itself is
    /// held per game.
    /// </summary>
    static readonly PerGame<Diary> diary = new();

    static void Note(string text) => diary.Value.Text += text + " ";

    static string ReadAndClear()
    {
        var text = diary.Value.Text.TrimEnd();
        diary.Value.Text = "";
        return text;
    }

    sealed class CallRecorder : Component
    {
        /// <summary>
        /// Goes before each word, as in "a-create". It has to be set in the callback given to Add,
        /// since OnCreated already uses it.
        /// </summary>
        public string Name = "";

        protected override void OnCreated() => Note(Name + "create");
        protected override void OnEnabled() => Note(Name + "enable");
        protected override void OnStarted() => Note(Name + "start");
        protected override void OnPhysicsStep() => Note(Name + "physics");
        protected override void OnFrame() => Note(Name + "frame");
        protected override void OnAfterFrame() => Note(Name + "after");
        protected override void OnDisabled() => Note(Name + "disable");
        protected override void OnDestroyed() => Note(Name + "destroy");
    }

    sealed class Switch : Component
    {
        /// <summary>
        /// Must be set in the callback given to Add, because OnCreated uses it without a check.
        /// </summary>
        public SceneObject? Deactivated;

        protected override void OnCreated() => Deactivated!.Active = false;
    }

    sealed class MakesOneInFrame : Component
    {
        protected override void OnFrame()
        {
            // Without this condition, each later frame would make one more recorder, and its calls
            // would mix with those of the first.
            if (Time.FrameCount == 1)
                new SceneObject("made").Add<CallRecorder>();
        }
    }

    sealed class Broken : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("broken");
    }

    sealed class Ear : Component
    {
        public static readonly Signal Call = new();

        /// <summary>
        /// Listen ties the handler to this component, so it needs no code of its own to stop
        /// hearing when destroyed.
        /// </summary>
        protected override void OnCreated() => Listen(Call, () => Note("heard"));
    }

    sealed class Farewell : Component
    {
        /// <summary>
        /// Notes whether the sibling component and the children can still be reached this late.
        /// </summary>
        protected override void OnDestroyed() => Note($"finds {Get<CallRecorder>() != null} and {Owner.Children.Count}");
    }

    [Fact]
    public void A_component_lives_in_order()
    {
        using var game = new Game();
        var o = new SceneObject("o");
        o.Add<CallRecorder>();
        game.Step();
        // One Step holds two physics steps, then a single frame.
        Assert.Equal("create enable start physics physics frame after", ReadAndClear());
        o.Active = false;
        game.Step();
        Assert.Equal("disable", ReadAndClear());
        // Activated and destroyed with no step between, so the object gets its enable but no
        // frame, and create isn't repeated.
        o.Active = true;
        o.Destroy();
        game.Step();
        Assert.Equal("enable disable destroy", ReadAndClear());
    }

    [Fact]
    public void What_is_made_during_a_frame_steps_in_the_next()
    {
        using var game = new Game();
        new SceneObject("maker").Add<MakesOneInFrame>();
        game.Step();
        // The recorder is made while frames are being run: it still gets its start and after in
        // this step, but physics and frame only from the next.
        Assert.Equal("create enable start after", ReadAndClear());
        game.Step();
        Assert.Equal("physics physics frame after", ReadAndClear());
    }

    [Fact]
    public void A_scene_creates_all_its_objects_before_it_enables_any()
    {
        using var game = new Game();
        Scene.Load("two", () =>
        {
            new SceneObject("a").Add<CallRecorder>(n => n.Name = "a-");
            new SceneObject("b").Add<CallRecorder>(n => n.Name = "b-");
        });
        game.Step();
        Assert.StartsWith("a-create b-create a-enable b-enable", ReadAndClear());
    }

    [Fact]
    public void An_object_that_is_switched_off_before_its_turn_is_created_at_its_first_activation()
    {
        using var game = new Game();
        Scene.Load("off", () =>
        {
            var first = new SceneObject("first");
            var second = new SceneObject("second");
            second.Add<CallRecorder>();
            // The first object is created first, so its Switch turns the second off before that
            // one's OnCreated has run.
            first.Add<Switch>(s => s.Deactivated = second);
        });
        game.Step();
        Assert.Equal("", ReadAndClear());
        game.Roots[1].Active = true;
        // Read without a Step: activation itself makes both calls.
        Assert.Equal("create enable", ReadAndClear());
    }

    [Fact]
    public void A_destroyed_object_is_gone_at_once_and_finds_its_parts_in_its_last_calls()
    {
        using var game = new Game();
        var o = new SceneObject("o");
        o.Add<Farewell>();
        var part = o.Add<CallRecorder>();
        o.Child("child");
        // Drops what adding the recorder wrote, so that the next reading shows only what Destroy
        // causes.
        ReadAndClear();
        o.Destroy();
        Assert.Null(o.NullIfDestroyed());
        Assert.Null(part.NullIfDestroyed());
        Assert.Empty(game.Roots);
        // The object already counts as destroyed, but its last calls wait for the next step.
        Assert.Equal("", ReadAndClear());
        game.Step();
        Assert.Equal("disable finds True and 1 destroy", ReadAndClear());
    }

    [Fact]
    public void A_destroyed_component_hears_nothing_more_even_in_that_frame()
    {
        using var game = new Game();
        var ears = new[] { new SceneObject("object").Add<Ear>(), new SceneObject("part").Add<Ear>(), new SceneObject("other").Add<Ear>() };
        ears[0].Owner.Destroy();
        ears[1].Destroy();
        // Raised before any step, so the destroyed ears haven't had their last calls yet. Only the
        // third may answer; another answer would make it "heard heard".
        Ear.Call.Raise();
        Assert.Equal("heard", ReadAndClear());
    }

    [Fact]
    public void An_error_ends_only_the_step_it_happened_in()
    {
        using var game = new Game();
        // Made before the recorder, so that its exception comes ahead of the recorder's frame in
        // the same step.
        new SceneObject("broken").Add<Broken>();
        new SceneObject("sound").Add<CallRecorder>();
        game.Step();
        Assert.Single(game.Errors);
        Assert.EndsWith("frame after", ReadAndClear());
    }

    [Fact]
    public void Scenes_replace_each_other_in_the_order_asked_and_survivors_stay()
    {
        using var game = new Game();
        new SceneObject("survivor").KeepAcrossScenes();
        new SceneObject("old");
        // Creating the scene is enough to make it known by its name, which Scene.Add uses below.
        _ = new Scene("third", () => new SceneObject("third"));
        Scene.Load("first", () => new SceneObject("first"));
        // Both loads wait for the step and run in order: the second removes what the first made,
        // and the added scene then joins it.
        Scene.Load("second", () => new SceneObject("second"));
        var load = Scene.Add("third");
        Assert.False(load.HasEnded);
        game.Step();
        Assert.True(load.HasEnded);
        Assert.Equal(["survivor", "second", "third"], game.Roots.Select(o => o.Name));
        Assert.True(Scene.Load("nowhere").Failed);
    }

    [Fact]
    public void Objects_are_found_by_the_tag_that_they_have_now_while_they_are_in_play()
    {
        using var game = new Game();
        var first = new SceneObject("first") { Tag = "Enemy" };
        var second = new SceneObject("second");
        var child = second.Child("child", build: o => o.Tag = "Enemy");
        Assert.Equal([first, child], Scene.FindAllByTag("Enemy"));

        second.Active = false;
        // No step follows, so the search has to notice the new tag and the inactive parent
        // immediately.
        first.Tag = "Friend";
        Assert.Empty(Scene.FindAllByTag("Enemy"));
        second.Active = true;
        Assert.Equal([child], Scene.FindAllByTag("Enemy"));

        first.Destroy();
        Assert.Null(Scene.FindByTag("Friend"));
    }
}
