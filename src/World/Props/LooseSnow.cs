namespace Kestrova.World;

/// Snow that hangs above a way. A shot that flies into it brings it down, or whoever tells it to fall. It buries all who are
/// below, and shuts the way.
public sealed class LooseSnow : Component
{
    const float Shakes = 1.2f;

    static readonly uint units = Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie");

    /// What comes down, and what lies there afterwards.
    public Avalanche Snow = null!;
    public SceneObject Heap = null!;

    /// Metres around the heap.
    public float Buries = 11;

    SceneObject? cause { get => field.Live(); set; }

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Get<ProjectileScript>() is null || Snow.IsPlaying)
            return;
        cause = contact.Other.Get<InstigatorScript>()?.GetWeapon();
        Fall();
    }

    [Message] public void Fall()
    {
        if (Snow.IsPlaying)
            return;
        Snow.Play();
        MessageManagerScript.CameraShakeEvent(Shakes);
        PoolManagerScript.FindPooledObject(SoundTemplates.At("boom_icbm"), Position, Rotation);
        After(Snow.Falls, nameof(Settle));
    }

    void Settle()
    {
        var foot = Position + Owner.Forward * Snow.Length;
        if (Game.Current.Drawing.Ground is { } ground)
        {
            Heap.Position = ground.On(foot.X, foot.Z);
            ground.Stain(new(foot.X, foot.Z, 17, 11, Turn.YawOf(Rotation)), 0xf2f5f8, .95f);
        }
        var buried = new HashSet<SceneObject>();
        foreach (var hit in Physics.Overlap(Heap.Position, Buries, units))
            buried.Add(hit.Object);
        Owner.Send("OnStruck", buried.Count(MissionManagerScript.IsEnemy));
        foreach (var unit in buried)
            unit.Send("OnBuildingCollapse", cause ?? Owner);
        Heap.Active = true;
    }
}
