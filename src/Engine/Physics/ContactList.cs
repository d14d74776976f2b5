using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Knows which colliders touch, and tells both when that begins and ends. Nobody is told when one is switched off or destroyed.</summary>
sealed class ContactList(World world) : IBroadPhaseFilter, INarrowPhaseFilter
{
    struct Pair
    {
        public Collider A;
        public Collider B;
        public int NumberA;
        public int NumberB;
        public int LastTouchStep;
        public Vector3 Point;
        public Vector3 Normal;   // towards A
        public float StepShare;   // share of the step, for what was met in flight
        public bool WasAwake;   // in the step before

        public readonly bool IsThere => A.RegistrationNumber == NumberA && B.RegistrationNumber == NumberB && !A.gone && !B.gone;
        public readonly bool IsAwake => A.IsAwake || B.IsAwake;
    }

    readonly Dictionary<long, Pair> pairs = [];
    readonly List<Pair> begun = [];
    readonly List<Pair> ended = [];
    int step;

    public void Begin() => step++;

    /// <summary>Whether two shapes can have a contact. Passive ones, such as walls, the ground and soldiers, have none among themselves, nor have the parts of one body.</summary>
    public static bool MayMeet(IDynamicTreeProxy a, IDynamicTreeProxy b) => (a, b) switch
    {
        (ColliderShape x, ColliderShape y) => !(x.IsPassive && y.IsPassive) && x.RigidBody != y.RigidBody,
        (ColliderShape x, _) => !x.IsPassive,
        (_, ColliderShape y) => !y.IsPassive,
        _ => false,
    };

    /// <summary>The physics engine asks this about all whose boxes overlap; true leaves the two to its solver.</summary>
    public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        if (a is SurfaceShape || b is SurfaceShape)
        {
            if (a is ColliderShape shape)
                TouchSurface((SurfaceShape)b, shape);
            else if (b is ColliderShape other)
                TouchSurface((SurfaceShape)a, other);

            return false;
        }

        var x = (ColliderShape)a;
        var y = (ColliderShape)b;
        if (x.Collider.gone || y.Collider.gone || !Layers.CanCollide(x.Collider.Owner.Layer, y.Collider.Owner.Layer)
            || x.Collider.Ignores(y.Collider))
            return false;

        var isTrigger = x.Collider.IsTrigger || y.Collider.IsTrigger;
        if (!isTrigger && (x.IsDynamic || y.IsDynamic))
            return true;

        var mayTouch = isTrigger
            ? x.Collider.CanMove || y.Collider.CanMove
            : x.IsMovingKinematic || y.IsMovingKinematic || MovesInto(x.Collider, y.Collider);
        if (mayTouch)
            NoteOverlap(x, y);

        return false;
    }

    /// <summary>A body that is moved by hand feels whatever else moves. Those without one, as soldiers are, walk past each other.</summary>
    static bool MovesInto(Collider a, Collider b) => a.CanMove && b.CanMove && (a.attachedBody != null || b.attachedBody != null);

    /// <summary>The solver has found a collision.</summary>
    public bool Filter(RigidBodyShape a, RigidBodyShape b, ref JVector pointA, ref JVector pointB, ref JVector normal,
        ref float depth)
    {
        Touch(((ColliderShape)a).Collider, ((ColliderShape)b).Collider, pointA, -normal);
        return true;
    }

    /// <summary>Notes that two colliders overlap as of this step. The normal points to the first.</summary>
    public void Touch(Collider a, Collider b, Vector3 point, Vector3 normal, float stepShare = 0)
    {
        if (a.RegistrationNumber > b.RegistrationNumber)
        {
            (a, b) = (b, a);
            normal = -normal;
        }

        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(pairs, KeyOf(a, b), out var isKnown);
        if (!isKnown)
        {
            pair = new() { A = a, B = b, NumberA = a.RegistrationNumber, NumberB = b.RegistrationNumber, Point = point, Normal = normal, StepShare = stepShare };
            begun.Add(pair);
        }

        pair.LastTouchStep = step;
        pair.WasAwake = true;
    }

    static long KeyOf(Collider older, Collider younger) => (long)older.RegistrationNumber << 32 | (uint)younger.RegistrationNumber;

    /// <summary>Notes whether a pair touches that the solver must leave alone. Point and normal are only computed when the contact begins.</summary>
    void NoteOverlap(ColliderShape a, ColliderShape b)
    {
        var x = a.RigidBody!;
        var y = b.RigidBody!;
        if (pairs.ContainsKey(a.Collider.RegistrationNumber < b.Collider.RegistrationNumber ? KeyOf(a.Collider, b.Collider) : KeyOf(b.Collider, a.Collider)))
        {
            if (NarrowPhase.Overlap(a, b, x.Orientation, y.Orientation, x.Position, y.Position))
                Touch(a.Collider, b.Collider, default, default);
        }
        else if (NarrowPhase.MprEpa(a, b, x.Orientation, y.Orientation, x.Position, y.Position, out var point, out _,
            out var normal, out _))
            Touch(a.Collider, b.Collider, point, -normal);
    }

    /// <summary>Surfaces carry bodies, and stop what flies; triggers don't notice them.</summary>
    void TouchSurface(SurfaceShape surface, ColliderShape shape)
    {
        var collider = shape.Collider;
        if (collider.IsTrigger || collider.gone || !(shape.IsDynamic || shape.IsMovingKinematic)
            || !Layers.CanCollide(surface.Collider.Owner.Layer, collider.Owner.Layer))
            return;

        if (surface.PushOut(shape, world, out var point, out var normal))
            Touch(collider, surface.Collider, point, normal);
    }

    public void Send()
    {
        foreach (var (key, pair) in pairs)
            if (!pair.IsThere)
                pairs.Remove(key);
            else if (pair.LastTouchStep == step)
                continue;
            else if (!pair.IsAwake || !pair.WasAwake)   // a body that has just woken is compared in the next step
                CollectionsMarshal.GetValueRefOrNullRef(pairs, key).WasAwake = pair.IsAwake;
            else
            {
                pairs.Remove(key);
                ended.Add(pair);
            }

        Send(ended, "OnTriggerExit", "OnCollisionExit");
        Send(begun, "OnTriggerEnter", "OnCollisionEnter");
    }

    static void Send(List<Pair> changes, string trigger, string collision)
    {
        changes.Sort(static (a, b) => (a.StepShare, a.NumberA, a.NumberB).CompareTo((b.StepShare, b.NumberA, b.NumberB)));
        for (var i = 0; i < changes.Count; i++)
        {
            var pair = changes[i];
            if (!pair.IsThere)
                continue;

            var message = pair.A.IsTrigger || pair.B.IsTrigger ? trigger : collision;
            Send(pair.A, message, new(pair.B, pair.Point, pair.Normal));
            Send(pair.B, message, new(pair.A, pair.Point, -pair.Normal));
        }

        changes.Clear();
    }

    /// <summary>Sends a message to the collider's object, and to that of its body.</summary>
    static void Send(Collider collider, string message, Contact contact)
    {
        var owner = collider.Owner;
        var bodyObject = collider.BodyObject;
        owner.Send(message, contact);
        if (bodyObject != owner)
            bodyObject.Send(message, contact);
    }
}
