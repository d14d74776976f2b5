namespace Kestrova.World;

/// <summary>150 soldiers and 20 vehicles fight over the desert town, for ever.</summary>
[InitializedAtStart]
public static class Battlefield
{
    public static readonly Scene Scene = new("Gallery/battlefield", () => Show(thermal: false));
    public static readonly Scene Thermal = new("Gallery/battlefield-thermal", () => Show(thermal: true));

    /// <summary>Metres from the middle of the town at which the convoy turns round.</summary>
    const float TurningDistance = 80;

    /// <summary>Metres from the middle of the road to the middle of a lane.</summary>
    const float LaneOffset = 2.6f;

    /// <summary>Where the marines' vehicles stand.</summary>
    static readonly Vector2[] posts =
        [new(-5, 30), new(36, 16), new(-33, 17), new(12, 38), new(-8, 42), new(1, 18), new(-30, 32), new(26, 32)];

    static void Show(bool thermal)
    {
        Sadir.Place.Show(Daytime.Day);
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        new SceneObject("Mission").Add<MissionManagerScript>(mission => mission.On = false).Owner.Add<Umpire>();
        new SceneObject("Column").Add<Army>(army =>
        {
            army.Side = LayerType.Enemy;
            army.SideOfRoad = -1;
            army.Paths = CreateConvoyPaths(12);
            army.VehicleEntryPoint = new(-TurningDistance, 3);
            army.People = [(50, "Rifleman"), (20, "Gunner"), (5, "RocketSoldier")];
            army.Vehicles = [(5, "Technical"), (4, "Truck"), (2, "TroopCarrier"), (1, "Tank")];
        });
        new SceneObject("Marines").Add<Army>(army =>
        {
            army.Side = LayerType.Ally;
            army.SideOfRoad = 1;
            army.Paths = [.. posts.Select(post => new[] { post })];
            army.VehicleEntryPoint = new(-3, 55);
            army.People = [(55, "Marine"), (20, "MarineGunner")];
            army.Vehicles = [(4, "Technical"), (1, "Truck"), (2, "TroopCarrier"), (1, "HeavyTank")];
        });
        GalleryCamera.Create(Game.Current.Drawing.Ground!.PointAt(0, 2), height: 430, distance: 430, azimuth: 205, fieldOfView: 5).Thermal = thermal;
    }

    /// <summary>The paths of a convoy: up the road in one lane and down in the other, evenly apart.</summary>
    static Vector2[][] CreateConvoyPaths(int vehicles)
    {
        Vector2[] road = [.. Sadir.Road.Where(point => MathF.Abs(point.X) < TurningDistance)];
        Vector2[] loop =
            [.. road.Select(point => point - new Vector2(0, LaneOffset)), .. road.Reverse().Select(point => point + new Vector2(0, LaneOffset))];
        Vector2[] stops = [.. Enumerable.Range(0, vehicles).Select(i => loop[i * loop.Length / vehicles])];
        return [.. Enumerable.Range(0, vehicles).Select(i => stops[i..].Concat(stops[..i]).ToArray())];
    }

    /// <summary>Begins without a briefing. Nobody wins.</summary>
    sealed class Umpire : Component
    {
        protected override void OnStarted()
        {
            var mission = Get<MissionManagerScript>()!;
            mission.m_WinRules = [new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = 1_000_000 }];
            mission.startMission();
        }
    }
}
