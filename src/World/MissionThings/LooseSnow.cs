namespace Kestrova.World;

/// <summary>Snow that hangs above a path. A trigger, or a shot that flies into it, brings it down. It buries all units below, and blocks the path.</summary>
public sealed class LooseSnow : Component
{
    const float ShakeStrength = 1.2f;
    const float MessageDuration = 4;

    static readonly uint unitLayers = Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie");

    /// <summary>The snow that comes down.</summary>
    public Avalanche Snow = null!;

    /// <summary>The heap that lies there afterwards.</summary>
    public SceneObject Heap = null!;

    /// <summary>Metres around the heap.</summary>
    public float BurialRadius = 11;

    /// <summary>The key of the message that <see cref="Advise"/> shows until the snow has come down.</summary>
    public string Advice = "";

    Vector3 foot;

    SceneObject? cause { get => field.NullIfDestroyed(); set; }

    /// <summary>Lays the snow along its slope, so that shots at the way below fly past it.</summary>
    protected override void OnStarted()
    {
        var originalRotation = Rotation;
        foot = Position + Owner.Forward * Snow.Length;
        foot.Y = Game.Current.Drawing.Ground?.SurfaceAt(foot.X, foot.Z) ?? foot.Y;
        Rotation = Turn.Towards(foot - Position, originalRotation);
        Heap.Rotation = originalRotation;
    }

    [Message] void Advise()
    {
        if (!Snow.IsPlaying && !Heap.Active)
            MessageManagerScript.HUDMessageEvent([Advice], MessageDuration, repeat: false, repeatDelay: 0);
    }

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
        MessageManagerScript.CameraShakeEvent(ShakeStrength);
        PoolManagerScript.FindPooledObject(SoundTemplates.FindOneShot("boom_icbm"), Position, Rotation);
        After(Snow.FallDuration, Settle);
    }

    void Settle()
    {
        if (Game.Current.Drawing.Ground is { } ground)
        {
            Heap.Position = ground.PointAt(foot.X, foot.Z);
            ground.Stain(new(foot.X, foot.Z, 17, 11, Turn.YawOf(Rotation)), 0xf2f5f8, 0.95f);
        }

        var buried = new HashSet<SceneObject>();
        foreach (var hit in Physics.Overlap(Heap.Position, BurialRadius, unitLayers))
            buried.Add(hit.Object);

        Owner.Send("OnStruck", buried.Count(MissionManagerScript.IsEnemy));   // may praise the player
        foreach (var unit in buried)
            unit.KillBy(cause ?? Owner);

        Heap.Active = true;
    }
}
