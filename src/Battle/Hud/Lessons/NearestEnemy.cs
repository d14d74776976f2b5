namespace Kestrova;

/// <summary>Brackets around the enemy whom a lesson means: the nearest to the aim, and the next one when that enemy has fallen.</summary>
public sealed class NearestEnemy : Component
{
    /// <summary>Metres from the aim within which the enemy counts as reached.</summary>
    const float ReachedDistance = 3;

    /// <summary>Added to the rank of enemies who are chosen last.</summary>
    const float LastRank = 1000;

    /// <summary>Metres from the aim within which enemies are chosen last: there would be nothing to drag.</summary>
    public float MinDistanceFromAim;

    SceneObject? target { get => field.NullIfDestroyed(); set; }
    Brackets brackets = null!;

    protected override void OnCreated()
    {
        brackets = Owner.Add<Brackets>(b => { b.Length = 30; b.IsOutlined = true; });
        Follow();   // in time for the brackets' first picture
    }

    protected override void OnAfterFrame() => Follow();

    void Follow()
    {
        if (target?.Get<HealthScript>() is not { m_Dead: false })
            target = Choose();

        brackets.On = target != null;
        if (target is { } enemy && CanvasHUDMain.PlayerCamera is { } camera)
            UIUnitIdentScript.Surround(brackets.Rect, enemy, camera);
    }

    public bool IsAimedAt(Vector3 aim) => target is { } enemy && Vector3.Distance(enemy.Position, aim) < ReachedDistance;

    SceneObject? Choose()
    {
        if (MissionManagerScript.Instance is not { RudidController: { } drone } mission)
            return null;

        var aim = drone.m_DesiredCameraTargetPos;
        var living = mission.Enemies().FindAll(enemy => enemy.Get<HealthScript>() is { m_Dead: false }
            && MissionManagerScript.TransformWithinLevelConstraint(enemy));
        return living.MinBy(GetRank);

        float GetRank(SceneObject enemy)
        {
            var distance = Vector3.Distance(enemy.Position, aim);
            return distance < MinDistanceFromAim ? distance + LastRank : distance;
        }
    }
}
