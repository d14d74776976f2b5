namespace Kestrova.World;

/// Real units that fight over the desert town, to look at their tempers and tune their tables.
[Templates]
static class SkirmishPage
{
    public static readonly Scene Scene = new("Gallery/skirmish", () =>
    {
        Sadir.Place.Show(Daytime.Day);
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        new SceneObject("Mission").Add<MissionManagerScript>(mission => mission.On = false).Owner.Add<Umpire>();
        for (var i = 0; i < 12; i++)
        {
            Place(i % 4 == 1 ? "Gunner" : i % 4 == 3 ? "RocketSoldier" : "Rifleman", -22 + i % 6 * 4, 14 + i / 6 * 4, 180);
            Place(i % 4 == 1 ? "MarineGunner" : "Marine", -20 + i % 6 * 4, -16 - i / 6 * 4, 0);
        }
        Place("Technical", 14, 12, 200);
        Place("Tank", 24, 2, 250);
        Place("Truck", 4, -22, 90).Layer = (int)LayerType.Ally;
        Stand.Camera(Game.Current.Drawing.Ground!.On(0, 0), 430, 430, 205, 5);
    });

    static SceneObject Place(string unit, float x, float z, float yaw)
    {
        var placed = Resources.Template($"Units/{unit}")!.New(Game.Current.Drawing.Ground!.On(x, z));
        placed.Rotation = Turn.Yaw(yaw);
        return placed;
    }

    /// Begins without a briefing. Nobody wins.
    sealed class Umpire : Component
    {
        protected override void OnStarted()
        {
            var mission = Get<MissionManagerScript>()!;
            mission.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 3600 }];
            mission.startMission();
        }
    }
}
