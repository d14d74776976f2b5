namespace Kestrova;

/// <summary>Leads missiles that are after the drone through the player's view, where they are seen coming.</summary>
public sealed class PlayerProjLeadScript : Component
{
    const float LeadFactor = 0.8f;
    const float OffCentreShare = 0.15f;

    SceneObject? eye;

    /// <summary>The least distance ahead of the drone, in metres, at which missiles aim.</summary>
    float m_TargetDistance;

    Vector3 Extents => Get<Collider>()?.Bounds.Extents ?? default;

    protected override void OnStarted()
    {
        eye = Owner.GetBelow<Camera>()?.Owner;
        m_TargetDistance = Extents.Z;
    }

    /// <summary>Keeps missiles from all going for the middle of the drone.</summary>
    public Vector3 GetRandomLeadOffset()
    {
        var random = Game.Current.Random;
        return Extents * OffCentreShare * new Vector3(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1, 0);
    }

    public Vector3 GetTrackPosition(Vector3 projectilePos) => Position + (eye.NullIfDestroyed()?.Forward ?? default)
        * MathF.Max(LeadFactor * Vector3.Distance(projectilePos, Position), m_TargetDistance);
}
