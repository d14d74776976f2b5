namespace Kestrova.World;

/// 150 soldiers and 20 vehicles fight over the desert town, for ever.
[Templates]
public static class Battlefield
{
    public static readonly Scene
        Scene = new("Gallery/battlefield", () => Show(thermal: false)),
        Thermal = new("Gallery/battlefield-thermal", () => Show(thermal: true));

    static void Show(bool thermal)
    {
        Sadir.Place.Show(Daytime.Day);
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        new SceneObject("Mission").Add<MissionManagerScript>(mission => mission.On = false).Owner.Add<Umpire>();
        new SceneObject("Column").Add<Army>(army =>
        {
            (army.Side, army.Home, army.Street) = (LayerType.Enemy, -1, Sadir.Road);
            army.People = [(50, "Rifleman"), (20, "Gunner"), (5, "RocketSoldier")];
            army.Vehicles = [(5, "Technical"), (4, "Truck"), (2, "TroopCarrier"), (1, "Tank")];
        });
        new SceneObject("Marines").Add<Army>(army =>
        {
            (army.Side, army.Home, army.Street) = (LayerType.Ally, 1, [.. Sadir.Track.Where(point => point.Y > 8)]);
            army.People = [(55, "Marine"), (20, "MarineGunner")];
            army.Vehicles = [(4, "Technical"), (1, "Truck"), (2, "TroopCarrier"), (1, "HeavyTank")];
        });
        Stand.Camera(Game.Current.Drawing.Ground!.On(0, 2), 430, 430, 205, 5).Thermal = thermal;
    }

    /// Begins without a briefing. Nobody wins.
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
