namespace Kestrova.World;

/// <summary>Comes in from afar with its searchlight on, lands where it stands in the plan, takes those aboard who wait there, and leaves.</summary>
public sealed class RescueHelicopter : Component
{
    const float
        ApproachDuration = 11,   // seconds on its way
        LandingDuration = 3.5f,    // seconds from there to the ground
        WaitDuration = 3.5f,    // seconds on the ground with everybody aboard
        DepartureDuration = 14;     // seconds until it is out of sight

    const float
        StartDistance = 260,    // metres away at the beginning
        High = 55,    // metres above its way at the beginning
        HoverHeight = 16;   // metres above its place at which it begins to land

    /// <summary>Degrees.</summary>
    const float NoseAngle = 10;

    public SceneObject Machine = null!;

    /// <summary>Where it comes from, in degrees.</summary>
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

    Vector3 StartOffset => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(ApproachAngle)) * StartDistance + new Vector3(0, High, 0);

    Steps Land()
    {
        Machine.Active = true;
        MissionManagerScript.Instance?.IsDark = false;   // now all can see who is there
        var over = new Vector3(0, HoverHeight, 0);
        for (var time = 0f; time < ApproachDuration; time += Time.Delta)
        {
            var left = MathF.Pow(1 - time / ApproachDuration, 2);
            Move(over + StartOffset * left, Turn.Euler(-NoseAngle * MathF.Min(1, left * 4), ApproachAngle + 180, 0));
            yield return NextFrame;
        }

        for (var time = 0f; time < LandingDuration; time += Time.Delta)
        {
            Move(over * (1 - Ease.InOut(time / LandingDuration)), Turn.Yaw(ApproachAngle + 180));
            yield return NextFrame;
        }

        Move(default, Turn.Yaw(ApproachAngle + 180));
    }

    /// <summary>Flies off from wherever it is by then.</summary>
    Steps FlyOff()
    {
        var start = Machine.LocalPosition;
        if (start.Length() < 1 && Scene.Get<Stranded>() is { } people)
            yield return Until(StartTask(people.Board(Position)));

        yield return Seconds(WaitDuration);
        for (var time = 0f; time < DepartureDuration; time += Time.Delta)
        {
            var gone = MathF.Pow(time / DepartureDuration, 2);
            Move(start + new Vector3(0, HoverHeight, 0) * Ease.InOut(MathF.Min(1, time / 3)) + StartOffset with { Z = -StartOffset.Z, X = -StartOffset.X } * gone,
                Turn.Euler(NoseAngle * MathF.Min(1, gone * 4), ApproachAngle + 180, 0));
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
