/*
 * Answers contacts, distances, overlaps and casts against a mesh that stands still, by searching a
 * tree of its triangles. A query brings its input into the mesh's own space, hands the tree a
 * small search struct, and turns what that struct has gathered back into world space. The tree
 * asks Enters whether a box is worth opening and gives Visit the triangles; a Visit that returns
 * true ends the search. Position and rotation are read once, at construction, so an object that
 * moves needs a new shape, which PhysicsWorld.Refit makes.
 */
using Jitter2;
using Jitter2.Collision;

namespace Engine;

/// <summary>A standing mesh as the physics engine sees it. Its triangles are solid from the side that they face.</summary>
sealed class MeshShape : SurfaceShape
{
    /// <summary>
    /// Lies in the mesh's own space with the object's scale already worked in, so only rotation and
    /// position are left to apply, and lengths are the same in both spaces.
    /// </summary>
    readonly TriangleTree tree;
    readonly Vector3 position;
    readonly Quaternion rotation;
    readonly Quaternion inverseRotation;
    readonly ulong id;

    public MeshShape(Collider collider, TriangleTree tree) : base(collider)
    {
        this.tree = tree;
        position = collider.Owner.Position;
        rotation = collider.Owner.Rotation;
        inverseRotation = Quaternion.Conjugate(rotation);
        // Reserves a run of ids, so that each triangle can register its contacts under its own:
        // the first id plus the triangle's number.
        id = World.RequestId(tree.Triangles.Length + 1).Item1;
        Bounds = tree.Bounds.Transformed(position, rotation, Vector3.One);
    }

    public ReadOnlySpan<Triangle> Triangles => tree.Triangles;

    /// <summary>One of its triangles as it lies in the world.</summary>
    public Triangle GetWorldTriangle(in Triangle triangle) => new(
        ToWorld(triangle.Corner), Vector3.Transform(triangle.Edge1, rotation), Vector3.Transform(triangle.Edge2, rotation));

    /// <summary>
    /// With several triangles touched, point and normal are those of the last one accepted.
    /// Contacts go to the solver only for a dynamic shape; for others this only reports the touch.
    /// </summary>
    public override bool PushOut(ColliderShape shape, World world, out Vector3 point, out Vector3 normal)
    {
        var search = new Contacts(this, shape, shape.IsDynamic ? world : null);
        tree.Search(ref search);
        point = ToWorld(search.Point);
        normal = Vector3.Transform(search.Normal, rotation);
        // An accepted normal has a positive dot product with the triangle's, so it can't be zero:
        // zero means that nothing was touched.
        return search.Normal != default;
    }

    /// <summary>
    /// Infinity when the tree has no triangles.
    /// </summary>
    public override float DistanceTo(Vector3 point)
    {
        var search = new Nearest(ToLocal(point));
        tree.Search(ref search);
        return search.Distance;
    }

    public override bool Touches(ColliderGeometry geometry, Vector3 centre, Quaternion geometryRotation)
    {
        var search = new Overlap(geometry, ToLocal(centre), inverseRotation * geometryRotation);
        return tree.Search(ref search);
    }

    public override bool Cast(Vector3 from, Vector3 direction, float radius, float length, out float distance,
        out Vector3 normal)
    {
        var search = new SphereCast(ToLocal(from), Vector3.Transform(direction, inverseRotation), radius, length);
        tree.Search(ref search);
        distance = search.HitDistance;
        normal = Vector3.Transform(search.Normal, rotation);
        // The normal is set only on a hit. Without one, distance is still the full length and
        // means nothing.
        return search.Normal != default;
    }

    Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - position, inverseRotation);
    Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, rotation) + position;

    struct Contacts(MeshShape mesh, ColliderShape shape, World? solver) : TriangleTree.ISearch
    {
        readonly Vector3 centre = mesh.ToLocal(shape.Centre);
        readonly Quaternion facing = mesh.inverseRotation * shape.Rotation;
        /// <summary>
        /// Repeats the two expressions above because a field initializer can't read other fields of
        /// the instance.
        /// </summary>
        readonly Bounds bounds = Bounds.Around(mesh.ToLocal(shape.Centre), shape.Geometry.Extents(mesh.inverseRotation * shape.Rotation));

        public Vector3 Point;
        public Vector3 Normal;

        public readonly bool Enters(in Bounds box) => box.Touches(bounds);

        public bool Visit(in Triangle triangle, int number)
        {
            // A box of the tree can touch the bounds when this triangle doesn't; the cheap test
            // spares the costly one below.
            if (!triangle.Bounds.Touches(bounds))
                return false;

            // Works in mesh space: the triangle stays as it is, and the shape is placed relative
            // to it by facing and centre.
            var overlaps = NarrowPhase.MprEpa(triangle, shape.AsSupport(), facing, centre, out var point, out var other, out var normal, out _);
            // Drops contacts that would push the shape out through the back, which keeps triangles
            // solid only from the side they face.
            if (!overlaps || Vector3.Dot(normal, triangle.Normal) <= 0)
                return false;

            Point = point;
            Normal = normal;
            solver?.RegisterContact(mesh.id + (uint)number, shape.ShapeId, solver.NullBody, shape.RigidBody!,
                mesh.ToWorld(point), mesh.ToWorld(other), Vector3.Transform(normal, mesh.rotation));
            // Goes on even after a touch, since each triangle touched has to register its own
            // contact.
            return false;
        }
    }

    struct Nearest(Vector3 point) : TriangleTree.ISearch
    {
        public float Distance = float.PositiveInfinity;

        /// <summary>
        /// The distance to the box is the least that any triangle in it can have, so a box no
        /// nearer than the best so far is skipped. The first is entered because Distance starts at
        /// infinity.
        /// </summary>
        public readonly bool Enters(in Bounds box) =>
            Vector3.Distance(Vector3.Clamp(point, box.Min, box.Max), point) < Distance;

        public bool Visit(in Triangle triangle, int number)
        {
            Distance = MathF.Min(Distance, Vector3.Distance(triangle.GetNearestPoint(point), point));
            // Nothing can be nearer than zero, so the search may end here.
            return Distance == 0;
        }
    }

    readonly struct Overlap(ColliderGeometry geometry, Vector3 centre, Quaternion facing) : TriangleTree.ISearch
    {
        readonly Bounds bounds = Bounds.Around(centre, geometry.Extents(facing));

        public bool Enters(in Bounds box) => box.Touches(bounds);

        public bool Visit(in Triangle triangle, int number) =>
            NarrowPhase.Overlap(triangle, new ColliderShape.Support(geometry), facing, centre);
    }

    /// <summary>
    /// HitDistance starts as the cast's length and shrinks with each hit, so farther boxes and
    /// triangles drop out. With length 10 and a hit at 6, a triangle that a ray meets at 8 is
    /// refused.
    /// </summary>
    struct SphereCast(Vector3 from, Vector3 direction, float radius, float length) : TriangleTree.ISearch
    {
        readonly BoxIntersector boxIntersector = new(from, direction, radius);

        public float HitDistance = length;
        public Vector3 Normal;

        public readonly bool Enters(in Bounds box) => boxIntersector.Meets(box, HitDistance);

        public bool Visit(in Triangle triangle, int number)
        {
            // A triangle that faces along the cast, or lies parallel to it, is passed through.
            if (Vector3.Dot(triangle.Normal, direction) >= 0)
                return false;

            if (radius > 0)
                CastSphere(triangle);
            else if (triangle.Meets(from, direction, out var distance) && distance >= 0 && distance <= HitDistance)
            {
                HitDistance = distance;
                Normal = triangle.Normal;
            }

            return false;
        }

        /// <summary>
        /// Moves the sphere forward step by step, measuring anew at each stop from the triangle's
        /// nearest point to the sphere's centre. Running out of steps, or passing the best hit so
        /// far, counts as a miss.
        /// </summary>
        void CastSphere(in Triangle triangle)
        {
            var distance = 0f;
            for (var i = 0; i < ColliderGeometry.MaxSteps && distance <= HitDistance; i++)
            {
                var offset = from + direction * distance;
                offset -= triangle.GetNearestPoint(offset);
                if (!ColliderGeometry.TryAdvance(offset, direction, radius, ref distance, out var normal))
                    return;

                // A normal is the sign that the sphere has arrived; until then the loop goes on
                // from the new distance.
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
