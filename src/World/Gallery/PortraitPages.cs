using System.Collections.Immutable;

namespace Kestrova.World;

/// <summary>
/// A kind of unit as a drone sees it, for the card of the mission that introduces it. The pictures are shipped, so that
/// the card doesn't wait: ./play --gallery portrait/truck --size 640x360 --shot data/UnitIntroImages/truck.jpg
/// </summary>
[InitializedAtStart]
static class PortraitPages
{
    static readonly Vector2[] places = [new(-1.15f, 0.1f), new(0.05f, -0.7f), new(1.15f, 0.3f)];

    static readonly ImmutableArray<Scene> all =
    [
        People("roamers", Clips.Lurch, "Infected0", "Infected1", "Infected2"),
        People("sprinters", Clips.Sprint, "Sprinter"),
        People("limpers", Clips.Hobble, "Limper"),
        People("survivors", Clips.Stroll, "Survivor0", "Survivor1", "Survivor2"),
        People("riflemen", Clips.Walk, "Rifleman", "Gunner"),
        People("rocket-soldiers", Clips.AimRocketLauncher, "RocketSoldier"),
        People("marines", Clips.Walk, "Marine", "MarineGunner"),
        Vehicle("technical", "Technical", fieldOfView: 8),
        Vehicle("truck", "Truck", fieldOfView: 11),
        Vehicle("carrier", "TroopCarrier", fieldOfView: 10),
    ];

    static Scene People(string name, string clip, params string[] units) => Page(name, 5.8f, () =>
    {
        for (var i = 0; i < places.Length; i++)
            ScenePlacement.AddModel(units[i % units.Length], places[i].X, places[i].Y, yaw: 130 + i * 37 % 50, animation: clip);
    });

    static Scene Vehicle(string name, string unit, float fieldOfView) => Page(name, fieldOfView, () => ScenePlacement.AddModel(unit, 0, 0, yaw: 125));

    static Scene Page(string name, float fieldOfView, Action addUnits) => new($"Gallery/portrait/{name}", () =>
    {
        var ground = new Ground();
        Game.Current.Drawing.Ground = ground;
        addUnits();
        GalleryCamera.Create(ground.PointAt(0, 0, 1.1f), height: 14, distance: 30, azimuth: 180, fieldOfView);
    });
}
