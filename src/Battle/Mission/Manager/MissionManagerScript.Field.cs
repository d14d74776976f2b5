namespace Kestrova;

/// <summary>The field of play, its weather and its noise.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>The player's drone.</summary>
    public SceneObject? Rudid
    {
        get
        {
            field = field.NullIfDestroyed() ?? Player.Drone;
            return field;
        }
    }

    public PlayerRudidControllerScript? RudidController => Rudid?.Get<PlayerRudidControllerScript>();

    /// <summary>The point around which the drone circles.</summary>
    public SceneObject? DroneOrbitCentre
    {
        get
        {
            field = field.NullIfDestroyed() ?? Scene.FindByTag("RudidAnchor");
            return field;
        }
    }

    /// <summary>Without light only the thermal view shows who is where.</summary>
    public bool IsDark;

    /// <summary>Nothing tells the player who is on whose side, neither the thermal view nor the radar.</summary>
    public bool HasNoMarks;

    static float FlatDistance(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();

    /// <summary>Whether the player can look at the object's place.</summary>
    public static bool TransformWithinLevelConstraint(SceneObject? o) =>
        o != null && Instance is { DroneOrbitCentre: { } centre, RudidController: { } drone }
        && FlatDistance(o.Position, centre.Position) < drone.m_CameraConstraintRadius;

    /// <summary>A random place to walk to, not far from the start and where the player can look.</summary>
    public static Vector3 GetWanderPos(Vector3 start, float range)
    {
        var centre = Instance?.DroneOrbitCentre?.Position ?? default;
        if (Instance?.RudidController is { } drone && start != centre)
        {
            var outwards = Vector3.Normalize(start - centre);
            var tooFar = Vector3.Distance(centre, start + outwards * range / 2) - drone.m_CameraConstraintRadius;
            if (tooFar > 0)
                start -= outwards * tooFar;
        }

        return Navigation.TryFindNearest(start + GetRandomPointInSphere() * range, range, out var found) ? found : start;
    }

    static Vector3 GetRandomPointInSphere()
    {
        var random = Game.Current.Random;
        Vector3 point;
        do
            point = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;
        while (point.LengthSquared() > 1);

        return point;
    }

    void OnToggleFrenzyMode(bool active)
    {
        if (m_FrenzyModeController != null)
            m_FrenzyModeController.isActive = active;
    }

    /// <summary>Whether the mission measures noise. The infected are wild only while the level is <see cref="FrenzyDangerLevel.HIGH"/>.</summary>
    public bool isFrenzyActive() => m_FrenzyModeController?.isActive == true;
    public FrenzyDangerLevel GetFrenzyDangerLevel() =>
        isFrenzyActive() ? m_FrenzyModeController!.MeterDangerLevel : FrenzyDangerLevel.LOW;
    public bool isFrenzyMeterReachToDangerLevel() => GetFrenzyDangerLevel() == FrenzyDangerLevel.HIGH;

    void LoadEnvironmentalEffects()
    {
        var name = PersistentDataManager.gameMode switch
        {
            GameMode.StoryMode or GameMode.DailyMissionMode => Currentmissiondata?.environmentalEffect,
            GameMode.LEMode => CurrentEvent?.EnvironmentalEffect,
            _ => null,
        };
        if (string.IsNullOrEmpty(name))
            return;

        if (Resources.Template("EnvironmentalEffects/" + name) is { } effect)
            effect.New(configure: made => made.Position = (DroneOrbitCentre ?? made).Position with { Y = made.Position.Y });
        else
            Game.Current.Log.Error($"Requested effect {name} was not found in Resources/EnvironmentalEffects");
    }
}
