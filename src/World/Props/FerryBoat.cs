namespace Kestrova.World;

/// <summary>
/// A ferry with its ramp on the quay. Its horn calls all the infected around; cars that come aboard stand on its deck; at last it puts out
/// to sea, and the infected who come after it walk off the quay.
/// </summary>
public sealed class FerryBoat : Component
{
    /// <summary>Metres around in which its horn is heard, and seconds for which they look for what made it.</summary>
    const float Heard = 190, Calls = 13;

    /// <summary>Everybody hears it.</summary>
    const float Loudest = 99;

    /// <summary>Metres around the foot of the ramp where cars wait.</summary>
    const float Waits = 14;

    /// <summary>Seconds in which a car comes aboard, and until the boat has gathered speed.</summary>
    const float Boards = 3.5f, Gathers = 9;

    const float
        Rhythm = 0.15f,   // seconds between two looks at the edge
        Edge = 1.6f,      // metres ahead of a unit at which it notices the edge
        Step = 1.3f;      // metres that it steps before it falls

    /// <summary>On its deck; the ramp is beyond its bow.</summary>
    static readonly Vector3[] lanes = [new(-1.9f, 1.95f, 2), new(1.9f, 1.95f, 3.5f), new(-1.9f, 1.95f, 10), new(1.9f, 1.95f, 11)];
    static readonly Vector3 ramp = new(0, 2.2f, 20);

    /// <summary>What floats, what calls, and the sound of it, which is heard whenever it is switched on.</summary>
    public SceneObject Ship = null!, Horn = null!;
    public DistractTriggerScript Lure = null!;

    /// <summary>Metres a second that it makes at last; a ferry backs off from its ramp.</summary>
    public float Speed = -7;

    int aboard;
    bool hasLeft;

    [Message] public void Sound()
    {
        (Horn.Active, Horn.Active) = (false, true);
        Lure.AttemptDistract(null, Heard, Calls, Loudest);
    }

    /// <summary>One more car: the one that waits at the ramp, if it is still there.</summary>
    [Message] public void Board()
    {
        if (aboard == lanes.Length)
            return;

        var foot = Ship.ToWorld(ramp);
        if (Scene.FindAllByTag("Vehicle").Find(car => MissionManagerScript.IsAlly(car) && Vector3.Distance(car.Position, foot) < Waits) is { } waiting)
            waiting.Active = false;

        StartTask(DriveAboard(Ship.Child("Car", ramp, car => car.Look("Camper")), lanes[aboard++]));
    }

    static Steps DriveAboard(SceneObject car, Vector3 lane)
    {
        car.LocalRotation = Turn.Yaw(180);
        for (var time = 0f; time < Boards; time += Time.Delta)
        {
            var way = Ease.InOut(time / Boards);
            car.LocalPosition = Vector3.Lerp(ramp, lane, way) with { X = lane.X * MathF.Min(1, way * 2) };
            yield return NextFrame;
        }

        car.LocalPosition = lane;
    }

    [Message] public void Depart()
    {
        hasLeft = true;
        (Horn.Active, Horn.Active) = (false, true);
        StartTask(Sail());
        Every(Rhythm, nameof(WatchEdge));
    }

    Steps Sail()
    {
        if (aboard > 0)
            yield return Seconds(Boards);

        for (var time = 0f; ; time += Time.Delta)
        {
            Ship.Position += Ship.Forward * (Speed * MathF.Min(1, time / Gathers) * Time.Delta);
            yield return NextFrame;
        }
    }

    void WatchEdge()
    {
        if (!hasLeft || Game.Current.Drawing.Ground is not { } sea)
            return;

        foreach (var unit in Scene.FindAllByTag("Soldier"))
        {
            if (!MissionManagerScript.IsZombie(unit) || unit.Get<NavAgent>() is not { On: true } feet)
                continue;

            var way = Vector3.Normalize((Ship.Position - unit.Position) with { Y = 0 });
            var ahead = unit.Position + way * Edge;
            if (!sea.IsSeaAt(ahead.X, ahead.Z))
                continue;

            feet.On = false;
            StartTask(WalkOff(unit, way, sea.Water));
        }
    }

    static Steps WalkOff(SceneObject unit, Vector3 way, float water)
    {
        unit.Rotation = Turn.Towards(way, unit.Rotation);
        var start = unit.Position;
        var falls = 0f;
        while (unit.Position.Y > water - 1)
        {
            var gone = Vector3.Distance(unit.Position with { Y = 0 }, start with { Y = 0 });
            falls += gone > Step ? 9.8f * Time.Delta : 0;
            unit.Position += way * Time.Delta * 1.4f - new Vector3(0, falls * Time.Delta, 0);
            yield return NextFrame;
        }

        PoolManagerScript.FindPooledObject(EffectTemplates.Plunge, unit.Position with { Y = water }, Quaternion.Identity);
        unit.Active = false;
    }
}
