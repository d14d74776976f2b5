using Jitter2;

namespace Engine;

/// <summary>The bodies and colliders of one game. Game code asks it through the class Physics.</summary>
public sealed partial class PhysicsWorld : IDisposable
{
    /// <summary>Bodies in an empty world: the physics engine has one that stands for the world itself.</summary>
    const int EmptyWorldBodyCount = 1;

    readonly Game game;
    readonly World world = new() { SolveMode = SolveMode.Deterministic };
    readonly ContactList contacts;
    readonly List<Body> bodies = [];
    readonly List<SceneObject> moved = [];

    internal PhysicsWorld(Game game)
    {
        this.game = game;
        contacts = new(world);
        world.BroadPhaseFilter = contacts;
        world.NarrowPhaseFilter = contacts;
        world.DynamicTree.Filter = ContactList.MayMeet;
    }

    /// <summary>Metres a second, each second.</summary>
    public Vector3 Gravity { get => world.Gravity; set => world.Gravity = value; }

    /// <summary>Whether any body sleeps. Colliders that code moves are then kinematic, since static ones wouldn't wake it.</summary>
    internal bool HasSleepers { get; private set; }

    internal void Step()
    {
        SyncMovedObjects();
        if (world.RigidBodies.Count == EmptyWorldBodyCount)
            return;

        contacts.Begin();
        foreach (var body in bodies)
            body.previousMiddle = body.rigid!.Position;

        if (bodies.Count > 0 || world.DynamicTree.Proxies.Count > 0)
            world.Step(Time.PhysicsStep, multiThread: false);

        HasSleepers = false;
        foreach (var body in bodies)
            if (!body.rigid!.IsActive)
                HasSleepers = true;
            else if (body.MovesItself)
            {
                SweepBody(body);
                body.SyncToObject();
            }

        contacts.Send();
    }

    /// <summary>Notes that an object was put elsewhere by hand.</summary>
    internal void MarkMoved(SceneObject o)
    {
        if (o.hasMoved)
            return;

        o.hasMoved = true;
        moved.Add(o);
    }

    /// <summary>Takes over places that were set by hand, before a query or a step.</summary>
    internal void SyncMovedObjects()
    {
        for (var i = 0; i < moved.Count; i++)
        {
            moved[i].hasMoved = false;
            ApplyMove(moved[i]);
        }

        moved.Clear();
    }

    void ApplyMove(SceneObject o)
    {
        if (o.Get<Body>() is { rigid: not null } body)
            body.SyncFromObject();

        foreach (var index in o.componentTypes.IndexesOf<Collider>())
            ((Collider)o.componentSlots[index]).SyncFromObject();

        foreach (var child in o.childList)
            if (child.isFollowedByPhysics)
                ApplyMove(child);
    }

    /// <summary>
    /// Finds what a body met on its way, if it moves farther in a step than it is thick and could pass through others. The solver then
    /// deals with what is solid, as the body stops just inside it.
    /// </summary>
    void SweepBody(Body body)
    {
        Vector3 position = body.rigid!.Position;
        var movement = position - body.previousMiddle;
        var length = movement.Length();
        if (length <= body.innerRadius || body.colliders.Count == 0)
            return;

        var collider = body.colliders[0];
        foreach (var hit in Cast(body.previousMiddle, movement, body.innerRadius, length, Layers.GetCollidingLayers(collider.Owner.Layer)))
        {
            if (hit.Collider.attachedBody == body)
                continue;

            contacts.Touch(collider, hit.Collider, hit.Point, hit.Normal, hit.Distance / length);
            if (body.IsKinematic || collider.IsTrigger || hit.Collider.IsTrigger)
                continue;

            body.rigid.Position = body.previousMiddle + movement * ((hit.Distance + 0.02f) / length);
            return;
        }
    }

    public void Dispose() => world.Dispose();
}
