namespace Kestrova.World;

/// <summary>A building that the infected tear down when they reach its walls. A bloater bursts there.</summary>
public sealed class DamagedByInfected : Component
{
    const float AttackInterval = 0.9f;

    /// <summary>Metres from a wall at which the infected reach it.</summary>
    const float AttackDistance = 2.6f;

    /// <summary>The damage that one of them does in a second.</summary>
    const float DamagePerSecond = 5;

    static readonly uint infectedLayers = Layers.Mask("TeamZombie");

    BoxCollider walls = null!;

    protected override void OnCreated() => walls = Get<BoxCollider>()!;
    protected override void OnEnabled() => Every(AttackInterval, AttackWalls, AttackInterval);
    protected override void OnDisabled() => CancelCalls();

    void AttackWalls()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        var half = walls.Size / 2 + new Vector3(AttackDistance, 0, AttackDistance);
        var damage = 0f;
        SceneObject? attacker = null;
        foreach (var hit in Physics.Overlap(Position, half.Length(), infectedLayers))
        {
            var offset = Vector3.Abs(Owner.ToLocal(hit.Object.Position));
            var isAtWall = offset.X <= half.X && offset.Z <= half.Z;
            var health = hit.Object.Get<HealthScript>();
            if (!isAtWall || health is null || health.m_Dead)
                continue;

            damage += DamagePerSecond * AttackInterval;
            attacker = hit.Object;
            if (health.isBoomShiner)   // a bloater
                hit.Object.Send("OnSuicideTrigger");
            else
                hit.Object.Get<AISoldierControllerScript>()?.PlayToEnd(Clips.Smash);
        }

        if (damage >= Get<HealthScript>()!.m_Health)
            Owner.KillBy(attacker);
        else if (damage > 0)
            Send("OnTakeDamageAmount", damage);
    }
}
