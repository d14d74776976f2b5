namespace Kestrova.World;

/// <summary>A helicopter that comes in with its searchlight on, lands where the mission has put it, takes the people aboard who wait there, and leaves.</summary>
public sealed class RescueHelicopter : Component
{
    /// <summary>Seconds until it hovers above its place.</summary>
    const float ApproachDuration = 11;

    /// <summary>Seconds from hovering to the ground.</summary>
    const float LandingDuration = 3.5f;

    /// <summary>Seconds on the ground with everybody aboard.</summary>
    const float WaitDuration = 3.5f;

    /// <summary>Seconds until it is out of sight.</summary>
    const float DepartureDuration = 14;

    /// <summary>Metres away at the beginning.</summary>
    const float StartDistance = 260;

    /// <summary>Metres above <see cref="HoverHeight"/> at the beginning.</summary>
    const float StartAltitude = 55;

    /// <summary>Metres above its place at which it begins to land.</summary>
    const float HoverHeight = 16;

    /// <summary>Degrees.</summary>
    const float NoseAngle = 10;

    public SceneObject Machine = null!;

    /// <summary>The direction from which the helicopter comes, in degrees.</summary>
    public float ApproachAngle = 90;

    [Message] public void Come()
    {
        StopTasks();
        StartTask(Land());
    }

    [Message] public void Leave()
    {
        StopTasks();
        PlayerRudidControllerScript.LeaveThermalView();
        StartTask(FlyOff());
    }

    Vector3 StartOffset => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(ApproachAngle)) * StartDistance + new Vector3(0, StartAltitude, 0);

    Steps Land()
    {
        Machine.Active = true;
        MissionManagerScript.Instance?.IsDark = false;   // now all can see who is there
        var hoverOffset = new Vector3(0, HoverHeight, 0);
        for (var time = 0f; time < ApproachDuration; time += Time.Delta)
        {
            var remaining = MathF.Pow(1 - time / ApproachDuration, 2);
            Move(hoverOffset + StartOffset * remaining, Turn.Euler(-NoseAngle * MathF.Min(1, remaining * 4), ApproachAngle + 180, 0));
            yield return NextFrame;
        }

        for (var time = 0f; time < LandingDuration; time += Time.Delta)
        {
            Move(hoverOffset * (1 - Ease.InOut(time / LandingDuration)), Turn.Yaw(ApproachAngle + 180));
            yield return NextFrame;
        }

        Move(default, Turn.Yaw(ApproachAngle + 180));
    }

    /// <summary>Takes the people aboard if the helicopter has landed, and flies off from wherever it is.</summary>
    Steps FlyOff()
    {
        var start = Machine.LocalPosition;
        if (start.Length() < 1 && Scene.Get<Stranded>() is { } people)
            yield return Until(StartTask(people.Board(Position)));

        yield return Seconds(WaitDuration);
        var exitOffset = StartOffset with { X = -StartOffset.X, Z = -StartOffset.Z };   // opposite to where it came from
        for (var time = 0f; time < DepartureDuration; time += Time.Delta)
        {
            var progress = MathF.Pow(time / DepartureDuration, 2);
            Move(start + new Vector3(0, HoverHeight, 0) * Ease.InOut(MathF.Min(1, time / 3)) + exitOffset * progress,
                Turn.Euler(NoseAngle * MathF.Min(1, progress * 4), ApproachAngle + 180, 0));
            yield return NextFrame;
        }

        Machine.Active = false;
    }

    void Move(Vector3 position, Quaternion rotation)
    {
        Machine.LocalPosition = position;
        Machine.LocalRotation = rotation;
    }
}
