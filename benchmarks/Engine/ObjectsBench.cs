/*
 * Fills a game with 1,000 equal objects and times its plain steps, then messages sent by name.
 * Between them, the components cover a change in each frame, a write after it, a message handler
 * and no work at all.
 */
namespace Kestrova.Benchmarks.Engine;

/// <summary>The engine's own cost for objects in a frame.</summary>
static class ObjectsBench
{
    sealed class Mover : Component
    {
        protected override void OnFrame() => Owner.LocalPosition += new Vector3(Time.Delta);
    }

    sealed class Follower : Component
    {
        /// <summary>
        /// Nothing else sets the scale, so from the second frame on this writes the value that is
        /// already there.
        /// </summary>
        protected override void OnAfterFrame() => Owner.LocalScale = Vector3.One;
    }

    sealed class Target : Component
    {
        float health = 1e9f;

        /// <summary>
        /// Found by its name: the string and the float that Run sends must match it.
        /// </summary>
        [Message] void OnTakeDamage(float damage) => health -= damage;
    }

    sealed class Quiet : Component;

    public static IEnumerable<Measure> Run()
    {
        using var game = new Game();
        var objects = Enumerable.Range(0, 1000).Select(_ => CreateObject()).ToArray();
        yield return new("1,000 objects of 4 components, a frame", Timing.MeasureMedian(600, game.Step), "ms", 0.05);
        yield return new("allocated in a calm frame", Timing.MeasureAllocatedBytes(300, game.Step), "bytes", 0);
        yield return new("10,000 messages", Timing.MeasureMedian(200, () =>
        {
            // Each of the 1,000 objects gets ten messages.
            for (var i = 0; i < 10_000; i++)
                objects[i % objects.Length].Send("OnTakeDamage", 1f);
        }), "ms", 0.3);
    }

    static SceneObject CreateObject()
    {
        var o = new SceneObject("object");
        o.Add<Mover>();
        o.Add<Follower>();
        o.Add<Target>();
        o.Add<Quiet>();
        return o;
    }
}
