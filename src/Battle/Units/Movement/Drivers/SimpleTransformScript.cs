/*
 * Looks for ground below the unit after each frame, then either sets its position and rotation
 * directly or, for one that can't fly and has no ground, hands its body over to physics. The body
 * is made kinematic again once ground is found.
 */
namespace Kestrova;

/// <summary>Nothing in the game uses this. Slides a unit over the ground or through the air, without physics. Where there is no ground, the unit falls.</summary>
public sealed class SimpleTransformScript : Driver
{
    static readonly uint m_TraceMask = Layers.Mask("Ground", "Default", "Building");

    /// <summary>Degrees a second.</summary>
    public float m_MaxTurnSpeed = 50;
    public bool m_CanFly;

    float m_DefaultHeight;
    float m_ColliderHeight;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_ColliderHeight = Get<Collider>()?.Bounds.Extents.Y ?? 1;
    }

    protected override void OnEnabled()
    {
        m_DefaultHeight = Position.Y;
        // Gives a unit that gets gas before its first steering point a point straight ahead, so it
        // doesn't turn.
        m_SteerPos = Position + Owner.Forward;
    }

    protected override void OnAfterFrame()
    {
        var position = Position;
        var ground = FindGround(position);
        if (!m_CanFly && ground is null)
        {
            if (m_Rigidbody is not { } body)
                return;

            body.IsKinematic = false;
            body.Wake();
            return;
        }

        if (m_Rigidbody != null)
            m_Rigidbody.IsKinematic = true;

        if (m_Gas > 0)
        {
            var targetRotation = Turn.Towards(m_SteerPos - position, Rotation);
            // Moves along the old heading; the turn below counts from the next frame.
            position += Owner.Forward * m_Gas * GetMaxOrFollowSpeed() * Time.Delta;
            Rotation = Turn.RotateTowards(Rotation, targetRotation, m_MaxTurnSpeed * Time.Delta);
        }

        // Ground can be null here only for a flyer, which doesn't read it.
        Position = position with { Y = m_CanFly ? m_DefaultHeight : ground!.Value + m_ColliderHeight };
    }

    float? FindGround(Vector3 position)
    {
        // With a half height of 1 the ray runs from 1 above the position to 1.1 below, so a unit
        // standing 1 above the ground still reaches it.
        foreach (var hit in Physics.RaycastAll(
            position + new Vector3(0, m_ColliderHeight, 0), -Vector3.UnitY, m_ColliderHeight * 2.1f, m_TraceMask))
            if (hit.Object != Owner)
                return hit.Point.Y;

        return null;
    }
}
