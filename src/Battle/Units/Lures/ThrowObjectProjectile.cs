namespace Kestrova;

/// <summary>Nothing in the game uses this. A lure that flies in an arc, and wails where it lands.</summary>
public sealed class ThrowObjectProjectile : Component, IOrdinanceScript
{
    const float StartDelay = 0.01f;
    const float SettleDelay = 0.5f;

    /// <summary>Above every upgrade level of the sound cannon: some of the infected ignore a low one.</summary>
    const float SoundCannonLevel = 50;

    public int distractRadius = 30;
    public float distractDuration = 10;

    /// <summary>Shown once the lure has landed.</summary>
    public SceneObject? _distractObject { get => field.NullIfDestroyed(); set; }
    public DistractTriggerScript? _distractTrigger { get => field.NullIfDestroyed(); set; }

    /// <summary>Degrees.</summary>
    public float firingAngle = 45;

    /// <summary>Metres a second squared.</summary>
    public float gravity = 9.8f;

    public SceneObject? Target { get => field.NullIfDestroyed(); private set; }

    public void OnFired(WeaponScript weap)
    {
        if (weap.m_Target is { } target)
            OnFired(target);
    }

    public void OnFired(SceneObject target)
    {
        Target = target;
        StopTasks();
        CancelCall(StartDistract);
        StartTask(Fly(target.Position));
    }

    Steps Fly(Vector3 goal)
    {
        _distractObject?.Active = false;
        SetSolid(true, falls: false);
        yield return Seconds(StartDelay);

        var angle = firingAngle * MathF.PI / 180;
        var distance = Vector3.Distance(Position, goal);
        var speed = MathF.Sqrt(distance * gravity / MathF.Max(0.01f, MathF.Sin(2 * angle)));
        var forwardSpeed = speed * MathF.Cos(angle);
        var upwardSpeed = speed * MathF.Sin(angle);
        Owner.LookAt(goal);
        for (var secondsLeft = distance > 0 ? distance / forwardSpeed : 0; secondsLeft > 0; secondsLeft -= Time.Delta)
        {
            // The last step is shorter, and each is computed from its middle: so the lure lands on the spot.
            var step = MathF.Min(secondsLeft, Time.Delta);
            var sinceThrow = distance / forwardSpeed - secondsLeft + step / 2;
            Position += Vector3.Transform(new(0, upwardSpeed - gravity * sinceThrow, forwardSpeed), Rotation) * step;
            yield return NextFrame;
        }

        SetSolid(true, falls: true);
        After(SettleDelay, StartDistract);
    }

    void StartDistract()
    {
        _distractObject?.Active = true;
        SetSolid(false, falls: false);
        _distractTrigger?.AttemptDistract(null, distractRadius, distractDuration, SoundCannonLevel);
    }

    void SetSolid(bool isSolid, bool falls)
    {
        Get<SphereCollider>()?.On = isSolid;
        if (Get<Body>() is { } body)
        {
            body.IsKinematic = !isSolid;
            body.UsesGravity = falls;
        }
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        Get<InstigatorScript>()?.GetInstigator()?.Send("SoundObjectDeactivated");
    }
}
