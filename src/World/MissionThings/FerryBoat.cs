namespace Kestrova.World;

/// <summary>
/// A ferry with its ramp on the quay. Its horn calls all the infected around; cars that come aboard stand on its deck; at last it puts out
/// to sea, and the infected who come after it walk off the quay.
/// </summary>
public sealed class FerryBoat : Component
{
    /// <summary>Metres around in which its horn is heard.</summary>
    const float HornRadius = 190;

    /// <summary>Seconds for which the infected look for what made the sound.</summary>
    const float LureDuration = 13;

    /// <summary>Above every upgrade level of the sound cannon: some of the infected ignore a low one.</summary>
    const float SoundCannonLevel = 99;

    /// <summary>Metres around the foot of the ramp where cars wait.</summary>
    const float WaitingRadius = 14;

    /// <summary>Seconds in which a car comes aboard.</summary>
    const float BoardingDuration = 3.5f;

    /// <summary>Seconds until the boat has gathered speed.</summary>
    const float AccelerationDuration = 9;

    const float CheckInterval = 0.15f;

    /// <summary>Metres ahead of a unit at which it notices the edge.</summary>
    const float EdgeDistance = 1.6f;

    /// <summary>Metres that a unit steps before it falls.</summary>
    const float StepDistance = 1.3f;

    /// <summary>Metres a second.</summary>
    const float WalkSpeed = 1.4f;

    /// <summary>Places for vehicles on the deck.</summary>
    static readonly Vector3[] parkingPlaces = [new(-1.9f, 1.95f, 2), new(1.9f, 1.95f, 3.5f), new(-1.9f, 1.95f, 10), new(1.9f, 1.95f, 11)];
    static readonly Vector3 ramp = new(0, 2.2f, 20);

    /// <summary>The object that floats, with everything on board.</summary>
    public SceneObject Ship = null!;

    /// <summary>The sound of the horn, which is heard whenever it is switched on.</summary>
    public SceneObject Horn = null!;

    public DistractTriggerScript Lure = null!;

    /// <summary>Metres a second at full speed; negative, as a ferry backs off from its ramp.</summary>
    public float Speed = -7;

    int boardedCount;

    [Message] public void Sound()
    {
        SoundHorn();
        Lure.AttemptDistract(null, HornRadius, LureDuration, SoundCannonLevel);
    }

    void SoundHorn()
    {
        Horn.Active = false;
        Horn.Active = true;
    }

    /// <summary>Takes one more car aboard: the one that waits at the ramp, if it is still there.</summary>
    [Message] public void Board()
    {
        if (boardedCount == parkingPlaces.Length)
            return;

        var foot = Ship.ToWorld(ramp);
        if (Scene.FindAllByTag("Vehicle").Find(car => MissionManagerScript.IsAlly(car) && Vector3.Distance(car.Position, foot) < WaitingRadius) is { } waiting)
            waiting.Active = false;

        var camper = Ship.Child("Car", ramp, car => car.AddModel("Camper"));
        StartTask(DriveAboard(camper, parkingPlaces[boardedCount]));
        boardedCount++;
    }

    static Steps DriveAboard(SceneObject car, Vector3 parkingPlace)
    {
        car.LocalRotation = Turn.Yaw(180);
        for (var time = 0f; time < BoardingDuration; time += Time.Delta)
        {
            var progress = Ease.InOut(time / BoardingDuration);
            car.LocalPosition = Vector3.Lerp(ramp, parkingPlace, progress) with { X = parkingPlace.X * MathF.Min(1, progress * 2) };
            yield return NextFrame;
        }

        car.LocalPosition = parkingPlace;
    }

    [Message] public void Depart()
    {
        SoundHorn();
        StartTask(Sail());
        Every(CheckInterval, WatchEdge);
    }

    Steps Sail()
    {
        if (boardedCount > 0)
            yield return Seconds(BoardingDuration);

        var time = 0f;
        while (true)
        {
            Ship.Position += Ship.Forward * (Speed * MathF.Min(1, time / AccelerationDuration) * Time.Delta);
            yield return NextFrame;
            time += Time.Delta;
        }
    }

    void WatchEdge()
    {
        if (Game.Current.Drawing.Ground is not { } ground)
            return;

        foreach (var unit in Scene.FindAllByTag("Soldier"))
        {
            if (!MissionManagerScript.IsZombie(unit) || unit.Get<NavAgent>() is not { On: true } agent)
                continue;

            var direction = Vector3.Normalize((Ship.Position - unit.Position) with { Y = 0 });
            var ahead = unit.Position + direction * EdgeDistance;
            if (!ground.IsSeaAt(ahead.X, ahead.Z))
                continue;

            agent.On = false;
            StartTask(WalkOff(unit, direction, ground.WaterLevel));
        }
    }

    static Steps WalkOff(SceneObject unit, Vector3 direction, float water)
    {
        unit.Rotation = Turn.Towards(direction, unit.Rotation);
        var start = unit.Position;
        var fallSpeed = 0f;
        while (unit.Position.Y > water - 1)
        {
            var distance = Vector3.Distance(unit.Position with { Y = 0 }, start with { Y = 0 });
            fallSpeed += distance > StepDistance ? 9.8f * Time.Delta : 0;
            unit.Position += direction * Time.Delta * WalkSpeed - new Vector3(0, fallSpeed * Time.Delta, 0);
            yield return NextFrame;
        }

        PoolManagerScript.FindPooledObject(EffectTemplates.Plunge, unit.Position with { Y = water }, Quaternion.Identity);
        unit.Active = false;
    }
}
