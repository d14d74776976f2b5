namespace Engine;

/// <summary>
/// Nothing in the game uses this. Moves its object as a person goes: along walls instead of through them, over low steps, down to the floor. It is a
/// capsule that stands on its object's place.
/// </summary>
public sealed class CharacterMover : Component
{
    /// <summary>Metres kept between the mover and what it touches: nothing stops it from the inside.</summary>
    const float SkinWidth = 0.01f;

    public float Radius = 0.5f;
    public float Height = 2;
    public float Step = 0.3f;

    /// <summary>The last move ended on something that carries it.</summary>
    public bool IsGrounded { get; private set; }

    public void Move(Vector3 movement)
    {
        var flat = movement with { Y = 0 };
        var lift = Go(Vector3.UnitY, MathF.Max(movement.Y, 0) + (flat == default ? 0 : Step), out _);
        Slide(flat);
        Go(-Vector3.UnitY, MathF.Max(lift - movement.Y, 0), out var floorNormal);
        IsGrounded = floorNormal.Y > 0;
    }

    void Slide(Vector3 movement)
    {
        for (var walls = 0; walls < 3; walls++)
        {
            var length = movement.Length();
            if (length <= 1e-4f)
                return;

            var movedDistance = Go(movement / length, length, out var hitNormal);
            var wallNormal = hitNormal with { Y = 0 };
            if (wallNormal.LengthSquared() < 1e-6f)
                return;

            wallNormal = Vector3.Normalize(wallNormal);
            movement *= 1 - movedDistance / length;
            movement -= wallNormal * Vector3.Dot(movement, wallNormal);
        }
    }

    /// <summary>Moves by <paramref name="length"/> metres, or until something is in the way. Returns how far it came.</summary>
    float Go(Vector3 direction, float length, out Vector3 normal)
    {
        normal = default;
        if (length <= 0)
            return 0;

        var balls = 1 + (int)MathF.Ceiling(MathF.Max(0, Height / Radius - 2));
        for (var i = 0; i < balls; i++)
        {
            var height = balls == 1 ? Radius : float.Lerp(Radius, Height - Radius, i / (balls - 1f));
            foreach (var hit in Physics.SphereCastAll(Position + new Vector3(0, height, 0), Radius, direction,
                length + SkinWidth, Layers.GetCollidingLayers(Owner.Layer)))
            {
                if (hit.Collider.IsTrigger || hit.Collider.GetAbove<CharacterMover>() == this)
                    continue;

                var room = hit.Distance - SkinWidth / MathF.Max(0.1f, -Vector3.Dot(direction, hit.Normal));
                if (room < length)
                {
                    length = MathF.Max(0, room);
                    normal = hit.Normal;
                }

                break;
            }
        }

        Position += direction * length;
        return length;
    }
}
