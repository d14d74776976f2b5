/*
 * Sets up 400 moving objects among houses and measures frames, then rays and overlaps against the
 * state that those frames left. All three kinds of object need a push from Step to keep going, so
 * each measured frame has similar work. The queries run without stepping the game, so their world
 * stands still.
 */
namespace Kestrova.Benchmarks.Engine;

/// <summary>The physics of a battle: soldiers moved by code, shots, debris, rays and blasts.</summary>
static class PhysicsBench
{
    public static IEnumerable<Measure> Run()
    {
        using var game = new Game();
        var town = new Town(houses: 200, walls: 0, groundSize: 1024);
        var soldiers = Enumerable.Range(0, 150).Select(_ => CreateSoldier(town.GetRandomPoint(1))).ToArray();
        var shots = Enumerable.Range(0, 150).Select(_ => CreateShot(town.GetRandomPoint(8))).ToArray();
        var debris = Enumerable.Range(0, 100).Select(_ => CreatePiece(town.GetRandomPoint(5))).ToArray();
        // The time is that of a whole frame, with the loops in Step, divided by its two physics
        // steps.
        yield return new("400 bodies, 150 moved by hand, a physics step", Timing.MeasureMedian(3000, Step) / 2, "ms", 1.1);   // a frame has two
        yield return new("allocated in a frame of that", Timing.MeasureAllocatedBytes(300, Step), "bytes", 200);

        // Rays from soldier to soldier, and from the drone down.
        var rays = Enumerable.Range(0, 1000).Select(i => town.GetRandomPoint(i % 2 == 0 ? 1.6f : 80))
            .Select(from => (From: from, To: town.GetPointNear(from, 60, 1))).ToArray();
        // As the starts alternate, half of the blasts are near the ground and half are 80 m up.
        var blasts = rays.Take(300).Select(r => r.From).ToArray();
        yield return new("1,000 rays", Timing.MeasureMedian(100, CastRays), "ms", 1.6);
        yield return new("300 overlaps of 12 m", Timing.MeasureMedian(100, Blast), "ms", 0.25);
        yield return new("allocated in 1,300 queries", Timing.MeasureAllocatedBytes(100, () =>
        {
            CastRays();
            Blast();
        }), "bytes", 0);

        void Step()
        {
            foreach (var soldier in soldiers)
                soldier.Position += soldier.Forward * Time.SecondsPerFrame;

            // A shot that is too far out goes to the other side at half the distance and keeps its
            // velocity, so it crosses the town again: from x = 210 it goes to x = -105.
            foreach (var shot in shots)
                if (shot.Position.Length() > 200)
                    shot.Position = new(-shot.Position.X / 2, 10, -shot.Position.Z / 2);

            // Throws up each piece that has come to rest, since sleeping debris would no longer
            // count as moving bodies.
            foreach (var piece in debris)
                if (piece.Get<Body>()!.IsAsleep)
                    piece.Get<Body>()!.Velocity = new(0, 5, 0);

            game.Step();
        }

        void CastRays()
        {
            // The direction isn't normalized, so the length of the ray is passed separately.
            foreach (var (from, to) in rays)
                Physics.Raycast(from, to - from, Vector3.Distance(from, to));
        }

        void Blast()
        {
            foreach (var position in blasts)
                foreach (var hit in Physics.Overlap(position, 12))
                    _ = hit.Distance;
        }
    }

    static SceneObject CreateSoldier(Vector3 position)
    {
        // The position gives the direction, at 100 degrees per metre, so neighbours face different
        // ways without another random draw.
        var o = new SceneObject("soldier") { Position = position, Rotation = Turn.Yaw(position.X * 100) };
        // A soldier has a collider but no body: only Step moves it, by setting its position.
        o.Add<CapsuleCollider>(c => c.Radius = 0.4f);
        return o;
    }

    static SceneObject CreateShot(Vector3 position)
    {
        var o = new SceneObject("shot") { Position = position };
        // Flies level at 100 m/s.
        o.Add<Body>(b => b.IsKinematic = true).Velocity = Vector3.Transform(new(0, 0, 100), Turn.Yaw(position.X * 100));
        o.Add<SphereCollider>(c => c.Radius = 0.1f);
        return o;
    }

    static SceneObject CreatePiece(Vector3 position)
    {
        var o = new SceneObject("piece") { Position = position };
        o.Add<Body>();
        o.Add<BoxCollider>();
        return o;
    }
}
