namespace Kestrova.World;

/// <summary>
/// A crane that two rockets at its legs bring down, or a trigger. It buries all who are below, and its boom lies across the lane from then
/// on.
/// </summary>
public sealed class FallingCrane : Component
{
    const int Bears = 1;

    /// <summary>Seconds that it takes, and degrees by which it turns over.</summary>
    const float Falls = 2.6f, Over = 88;

    /// <summary>Metres from its middle to the edge over which it goes, and from one cloud of dust along its boom to the next.</summary>
    const float Edge = 7.5f, Step = 7;

    const float Shakes = 1.6f;

    static readonly uint units = Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie");

    /// <summary>What falls, and what stops everybody afterwards.</summary>
    public SceneObject Steel = null!, Barrier = null!;

    /// <summary>1 falls to its right, -1 to its left.</summary>
    public int Side = 1;

    int hits;
    Deadfall boom = null!;
    SceneObject? cause { get => field.Live(); set; }

    protected override void OnCreated() => boom = Get<Deadfall>()!;

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Get<ProjectileScript>() is null || !boom.Hangs)
            return;

        cause = contact.Other.Get<InstigatorScript>()?.GetWeapon();
        if (hits++ >= Bears)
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
        var edge = new Vector3(Edge * Side, 0, 0);
        for (var time = 0f; time < Falls; time += Time.Delta)
        {
            Lean(edge, Over * MathF.Pow(time / Falls, 2.4f));
            yield return NextFrame;
        }

        Lean(edge, Over);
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
        MessageManagerScript.CameraShakeEvent(Shakes);
        var buried = new HashSet<SceneObject>();
        for (var along = boom.From; along.Z <= boom.To.Z; along.Z += Step)
        {
            var place = Owner.ToWorld(along);
            PoolManagerScript.FindPooledObject(EffectTemplates.Collapse, place, Quaternion.Identity);
            foreach (var hit in Physics.Overlap(place, boom.HalfWidth, units))
                buried.Add(hit.Object);
        }

        Owner.Send("OnStruck", buried.Count(MissionManagerScript.IsEnemy));
        foreach (var unit in buried)
            unit.Send("OnBuildingCollapse", cause ?? Owner);

        Barrier.Active = true;
    }
}
