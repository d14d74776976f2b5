namespace Kestrova;

/// <summary>Flies behind a shot, and shows it when the shot has a long way to go.</summary>
public sealed class FollowCamera : Component
{
    const float FollowDistance = 10;
    const float FollowHeight = 1.8f;
    const float MaxSightDistance = 10_000;

    /// <summary>Metres that the shot must still have to fly to the ground for the camera to switch on.</summary>
    const float MinDistanceToImpact = 275;

    static readonly uint groundLayers = Layers.Mask("Ground");

    public Camera? cam { get => field.NullIfDestroyed(); set; }

    /// <summary>The field of view widens while the camera follows.</summary>
    public bool dollyEffect = true;

    /// <summary>The field of view at first, in degrees.</summary>
    public float minFOV = 8;

    /// <summary>The field of view in the end, in degrees.</summary>
    public float maxFOV = 50;

    /// <summary>Seconds that the widening takes.</summary>
    public float time = 5;

    /// <summary>Seconds before the widening begins.</summary>
    public float dollyDelay = 0.1f;

    public bool IsActive { get; private set; }
    public SceneObject? Target { get => field.NullIfDestroyed(); private set; }

    Vector3 offset;
    bool paused;

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.PauseGameEventList, () => paused = true);
        Listen(MessageManagerScript.UnPauseGameEventList, () => paused = false);
    }

    public void Enable(SceneObject projectile)
    {
        if (IsActive)
            return;

        Target = projectile;
        IsActive = true;
        offset = projectile.Forward * -FollowDistance + new Vector3(0, FollowHeight, 0);
        Owner.WarpTo(projectile.Position + offset);
        Owner.LookAt(Position + projectile.Forward);
        if (dollyEffect && cam != null)
            cam.FieldOfView = minFOV;

        StartTask(FollowTarget());
    }

    Steps FollowTarget()
    {
        var widenedShare = 0f;
        var elapsed = 0f;
        while (Target is { ActiveInScene: true } shot)
        {
            if (paused)
            {
                SetCameraOn(false);
                yield return NextFrame;
                continue;
            }

            Owner.LookAt(Position + shot.Forward);
            if (Physics.Raycast(shot.Position, shot.Forward, out var hit, MaxSightDistance, groundLayers) && hit.Distance > MinDistanceToImpact)
                SetCameraOn(true);

            Position = shot.Position + offset;
            elapsed += Time.Delta;
            if (dollyEffect && cam is { On: true } activeCamera && elapsed >= dollyDelay)
            {
                var wideningDuration = time;
                widenedShare += Time.Delta / wideningDuration;
                activeCamera.FieldOfView = float.Lerp(minFOV, maxFOV, MathF.Min(1, widenedShare));
            }

            yield return NextFrame;
        }
    }

    void SetCameraOn(bool isOn)
    {
        if (cam != null)
            cam.On = isOn;
    }

    public void Disable()
    {
        if (!IsActive)
            return;

        Target = null;
        IsActive = false;
        SetCameraOn(false);
        StopTask(nameof(FollowTarget));
    }
}
