namespace Kestrova;

/// <summary>Nothing in the game uses this. A piece of debris.</summary>
public sealed class ShrapInfo(SceneObject piece)
{
    public readonly SceneObject m_ShrapRef = piece;
    public float m_ExplosionForce = 100;

    /// <summary>Radians a second; zero: the blast decides.</summary>
    public Vector3 m_AngularVelocity;

    readonly Vector3 m_DefaultPos = piece.LocalPosition;
    readonly Quaternion m_DefaultRot = piece.LocalRotation;

    /// <summary>Throws the piece with a blast from a little below and beside it.</summary>
    public void Push(Random random)
    {
        if (m_ShrapRef.Get<Body>() is not { } body)
            return;

        var blastPosition = m_ShrapRef.Position + Vector3.Transform(Vector3.UnitZ, Turn.RandomRotation(random)) * 5;
        body.AddExplosion(m_ExplosionForce, blastPosition with { Y = m_ShrapRef.Position.Y - 1 });
        if (m_AngularVelocity != default)
            body.AngularVelocity = m_AngularVelocity;
    }

    /// <summary>Makes the piece solid, or lets it sink through the ground.</summary>
    public void SetSolid(bool solid) => m_ShrapRef.Get<Collider>()?.IsTrigger = !solid;

    public void Wake() => m_ShrapRef.Get<Body>()?.Wake();

    public void PutBack(SceneObject debris)
    {
        m_ShrapRef.SetParent(debris);
        m_ShrapRef.LocalPosition = m_DefaultPos;
        m_ShrapRef.LocalRotation = m_DefaultRot;
        m_ShrapRef.Get<Body>()?.Sleep();
        SetSolid(true);
    }
}
