namespace Kestrova;

/// <summary>Something small that a bomb throws out when it falls apart.</summary>
public abstract class Bomblet : Component
{
    public float m_RandomSpread = 0.1f;

    /// <summary>
    /// Turns the bomblet the way the bomb faces, with some scatter unless <paramref name="straight"/>. Returns the bomblet's velocity, at full speed.
    /// </summary>
    protected Vector3 LaunchFrom(SceneObject bomb, bool straight = false)
    {
        var speed = Get<ProjectileScript>()!.m_InitialSpeed;
        Rotation = straight ? bomb.Rotation : Quaternion.Slerp(bomb.Rotation, Turn.RandomRotation(Game.Current.Random), m_RandomSpread);
        return Vector3.Normalize(Owner.Forward * speed + (bomb.Get<Body>()?.Velocity ?? default)) * speed;
    }
}
