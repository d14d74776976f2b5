using Jitter2;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A standing mesh as the physics engine sees it. Its triangles are solid from the side that they face.</summary>
sealed class MeshShape : SurfaceShape
{
    readonly TriangleTree tree;
    readonly Vector3 at;
    readonly Quaternion turn;
    readonly Quaternion back;
    readonly ulong id;

    public MeshShape(Collider collider, TriangleTree tree) : base(collider)
    {
        this.tree = tree;
        at = collider.Owner.Position;
        turn = collider.Owner.Rotation;
        back = Quaternion.Conjugate(turn);
        id = World.RequestId(tree.Triangles.Length + 1).Item1;
        Bounds = tree.Bounds.Transformed(at, turn, Vector3.One);
    }

    public ReadOnlySpan<Triangle> Triangles => tree.Triangles;

    /// <summary>One of its triangles as it lies in the world.</summary>
    public Triangle GetWorldTriangle(in Triangle triangle) => new(
        ToWorld(triangle.Corner), Vector3.Transform(triangle.Edge1, turn), Vector3.Transform(triangle.Edge2, turn));

    public override bool Carry(ColliderShape shape, World world, out Vector3 point, out Vector3 normal)
    {
        var search = new Contacts(this, shape, shape.IsDynamic ? world : null);
        tree.Search(ref search);
        point = ToWorld(search.Point);
        normal = Vector3.Transform(search.Normal, turn);
        return search.Normal != default;
    }

    public override float DistanceTo(Vector3 point)
    {
        var search = new Nearest(ToLocal(point));
        tree.Search(ref search);
        return search.Distance;
    }

    public override bool Touches(Solid solid, Vector3 centre, Quaternion turn)
    {
        var search = new Overlap(solid, ToLocal(centre), back * turn);
        return tree.Search(ref search);
    }

    public override bool Cast(Vector3 from, Vector3 direction, float radius, float length, out float distance,
        out Vector3 normal)
    {
        var search = new Way(ToLocal(from), Vector3.Transform(direction, back), radius, length);
        tree.Search(ref search);
        distance = search.HitDistance;
        normal = Vector3.Transform(search.Normal, turn);
        return search.Normal != default;
    }

    Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - at, back);
    Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, turn) + at;

    struct Contacts(MeshShape mesh, ColliderShape shape, World? solver) : TriangleTree.ISearch
    {
        readonly Vector3 centre = mesh.ToLocal(shape.Centre);
        readonly Quaternion facing = mesh.back * shape.Facing;
        readonly Bounds bounds = Bounds.Around(mesh.ToLocal(shape.Centre), shape.Solid.Extents(mesh.back * shape.Facing));

        public Vector3 Point;
        public Vector3 Normal;

        public readonly bool Enters(in Bounds box) => box.Touches(bounds);

        public bool Ends(in Triangle triangle, int number)
        {
            if (!triangle.Bounds.Touches(bounds) || !NarrowPhase.MprEpa(triangle, shape.AsSupport(), facing, centre,
                out var point, out var other, out var normal, out _) || Vector3.Dot(normal, triangle.Normal) <= 0)
                return false;

            Point = point;
            Normal = normal;
            solver?.RegisterContact(mesh.id + (uint)number, shape.ShapeId, solver.NullBody, shape.RigidBody!,
                mesh.ToWorld(point), mesh.ToWorld(other), Vector3.Transform(normal, mesh.turn));
            return false;
        }
    }

    struct Nearest(Vector3 point) : TriangleTree.ISearch
    {
        public float Distance = float.PositiveInfinity;

        public readonly bool Enters(in Bounds box) =>
            Vector3.Distance(Vector3.Clamp(point, box.Min, box.Max), point) < Distance;

        public bool Ends(in Triangle triangle, int number)
        {
            Distance = MathF.Min(Distance, Vector3.Distance(triangle.Nearest(point), point));
            return Distance == 0;
        }
    }

    readonly struct Overlap(Solid solid, Vector3 centre, Quaternion facing) : TriangleTree.ISearch
    {
        readonly Bounds bounds = Bounds.Around(centre, solid.Extents(facing));

        public bool Enters(in Bounds box) => box.Touches(bounds);

        public bool Ends(in Triangle triangle, int number) =>
            NarrowPhase.Overlap(triangle, new ColliderShape.Support(solid), facing, centre);
    }

    struct Way(Vector3 from, Vector3 direction, float radius, float length) : TriangleTree.ISearch
    {
        readonly BoxEntry entry = new(from, direction, radius);

        public float HitDistance = length;
        public Vector3 Normal;

        public readonly bool Enters(in Bounds box) => entry.Meets(box, HitDistance);

        public bool Ends(in Triangle triangle, int number)
        {
            if (Vector3.Dot(triangle.Normal, direction) >= 0)
                return false;

            if (radius > 0)
                Roll(triangle);
            else if (triangle.Meets(from, direction, out var distance) && distance >= 0 && distance <= HitDistance)
            {
                HitDistance = distance;
                Normal = triangle.Normal;
            }

            return false;
        }

        void Roll(in Triangle triangle)
        {
            var distance = 0f;
            for (var i = 0; i < Solid.MaxSteps && distance <= HitDistance; i++)
            {
                var offset = from + direction * distance;
                offset -= triangle.Nearest(offset);
                if (!Solid.Approaches(offset, direction, radius, ref distance, out var normal))
                    return;

                if (normal != default)
                {
                    HitDistance = distance;
                    Normal = normal;
                    return;
                }
            }
        }
    }
}
