namespace Kestrova.World;

/// <summary>
/// A crane that two rockets at its legs bring down, or a trigger. It buries all who are below, and its boom lies across the lane from then
/// on.
/// </summary>
public sealed class FallingCrane : Component
{
    const int HitsToFall = 2;

    /// <summary>Seconds.</summary>
    const float FallDuration = 2.6f;

    /// <summary>Degrees by which the crane turns over.</summary>
    const float FallAngle = 88;

    /// <summary>Metres from the crane's middle to the edge over which it tips.</summary>
    const float EdgeDistance = 7.5f;

    /// <summary>Metres from one cloud of dust along its boom to the next.</summary>
    const float DustSpacing = 7;

    const float ShakeStrength = 1.6f;

    static readonly uint unitLayers = Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie");

    /// <summary>The part of the crane that falls.</summary>
    public SceneObject Steel = null!;

    /// <summary>The block that stops everybody once the crane lies across the way.</summary>
    public SceneObject Barrier = null!;

    /// <summary>1 falls to its right, -1 to its left.</summary>
    public int Side = 1;

    int hits;
    FallingHazard boom = null!;
    SceneObject? cause { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated() => boom = Get<FallingHazard>()!;

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Get<ProjectileScript>() is null || !boom.Hangs)
            return;

        cause = contact.Other.Get<InstigatorScript>()?.GetWeapon();
        hits++;
        if (hits == HitsToFall)
            Fall();
    }

    [Message] public void Fall()
    {
        if (!boom.Hangs)
            return;

        boom.Hangs = false;
        StartTask(TurnOver());
    }

    Steps TurnOver()
    {
        var edge = new Vector3(EdgeDistance * Side, 0, 0);
        for (var time = 0f; time < FallDuration; time += Time.Delta)
        {
            Lean(edge, FallAngle * MathF.Pow(time / FallDuration, 2.4f));
            yield return NextFrame;
        }

        Lean(edge, FallAngle);
        Strike();
    }

    void Lean(Vector3 edge, float degrees)
    {
        var turn = Turn.Euler(0, 0, -degrees * Side);
        Steel.LocalPosition = edge - Vector3.Transform(edge, turn);
        Steel.LocalRotation = turn;
    }

    void Strike()
    {
        MessageManagerScript.CameraShakeEvent(ShakeStrength);
        var buried = new HashSet<SceneObject>();
        for (var along = boom.From; along.Z <= boom.To.Z; along.Z += DustSpacing)
        {
            var position = Owner.ToWorld(along);
            PoolManagerScript.FindPooledObject(EffectTemplates.Collapse, position, Quaternion.Identity);
            foreach (var hit in Physics.Overlap(position, boom.HalfWidth, unitLayers))
                buried.Add(hit.Object);
        }

        Owner.Send("OnStruck", buried.Count(MissionManagerScript.IsEnemy));   // may praise the player
        foreach (var unit in buried)
            unit.KillBy(cause ?? Owner);

        Barrier.Active = true;
    }
}
