namespace Kestrova.World;

/// <summary>Comes in from afar with its searchlight on, lands where it stands in the plan, takes those aboard who wait there, and leaves.</summary>
public sealed class RescueHelicopter : Component
{
    const float
        Approach = 11,   // seconds on its way
        Lands = 3.5f,    // seconds from there to the ground
        Waits = 3.5f,    // seconds on the ground with everybody aboard
        Leaves = 14;     // seconds until it is out of sight

    const float
        Far = 260,    // metres away at the beginning
        High = 55,    // metres above its way at the beginning
        Above = 16;   // metres above its place at which it begins to land

    /// <summary>Degrees.</summary>
    const float Nose = 10;

    public SceneObject Machine = null!;

    /// <summary>Where it comes from, in degrees.</summary>
    public float From = 90;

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

    Vector3 Away => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(From)) * Far + new Vector3(0, High, 0);

    Steps Land()
    {
        Machine.Active = true;
        MissionManagerScript.Instance?.IsDark = false;   // now all can see who is there
        var over = new Vector3(0, Above, 0);
        for (var time = 0f; time < Approach; time += Time.Delta)
        {
            var left = MathF.Pow(1 - time / Approach, 2);
            Move(over + Away * left, Turn.Euler(-Nose * MathF.Min(1, left * 4), From + 180, 0));
            yield return NextFrame;
        }

        for (var time = 0f; time < Lands; time += Time.Delta)
        {
            Move(over * (1 - Ease.InOut(time / Lands)), Turn.Yaw(From + 180));
            yield return NextFrame;
        }

        Move(default, Turn.Yaw(From + 180));
    }

    /// <summary>Flies off from wherever it is by then.</summary>
    Steps FlyOff()
    {
        var start = Machine.LocalPosition;
        if (start.Length() < 1 && Scene.Get<Stranded>() is { } people)
            yield return Until(StartTask(people.Board(Position)));

        yield return Seconds(Waits);
        for (var time = 0f; time < Leaves; time += Time.Delta)
        {
            var gone = MathF.Pow(time / Leaves, 2);
            Move(start + new Vector3(0, Above, 0) * Ease.InOut(MathF.Min(1, time / 3)) + Away with { Z = -Away.Z, X = -Away.X } * gone,
                Turn.Euler(Nose * MathF.Min(1, gone * 4), From + 180, 0));
            yield return NextFrame;
        }

        Machine.Active = false;
    }

    void Move(Vector3 to, Quaternion turned)
    {
        Machine.LocalPosition = to;
        Machine.LocalRotation = turned;
    }
}
