namespace Kestrova.World;

/// A crane that two rockets at its legs bring down, or a trigger. It buries all who are below, and its boom lies across the lane from then
/// on.
public sealed class FallingCrane : Component
{
    const int Bears = 1;

    /// Seconds that it takes, and degrees by which it turns over.
    const float Falls = 2.6f, Over = 88;

    /// Metres from its middle to the edge over which it goes, and from one cloud of dust along its boom to the next.
    const float Edge = 7.5f, Step = 7;

    const float Shakes = 1.6f;

    static readonly uint units = Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie");

    /// What falls, and what stops everybody afterwards.
    public SceneObject Steel = null!, Barrier = null!;

    /// 1 falls to its right, -1 to its left.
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
        (Steel.LocalPosition, Steel.LocalRotation) = (edge - Vector3.Transform(edge, turn), turn);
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
