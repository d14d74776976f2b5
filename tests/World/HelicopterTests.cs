using Kestrova.World;

namespace World.Tests;

/// <summary>Six helicopters with soldiers over a farm at the river.</summary>
public sealed class HelicopterTests : IDisposable
{
    static readonly Vector3 river = new(40, 0, -12);
    static readonly Vector3 yard = new(56, 0, 28);

    readonly Game game = new();

    public HelicopterTests()
    {
        const string Mission = "Challenge_T2_C2";
        GameAssemblies.RegisterTemplates();
        MissionStart.LoadProgress();
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        PersistentDataManager.SetCurrentMission(Mission);
        Scene.Load(Mission, () => MissionScene.Build(Mission, """
            {
                "place": "Lomna_Day", "middle": [46, 26],
                "things": [{ "put": "Buildings/Barn", "at": [45, 10], "facing": 115 }],
                "waves": [{ "times": "0:6H", "arrive": { "H": {
                    "from": [[-70, 120], [170, -30], [70, 165], [180, 70], [10, -110], [-60, 0]], "to": [[46, 24], [40, 27], [54, 22]], "carries": "2R",
                } } }],
                "win": [{ "when": "EnemiesKilled", "count": 6, "unit": "Heli" }],
            }
            """));
        game.Run(0.5f);
        game.Press(Key.Enter);
    }

    public void Dispose()
    {
        Assert.Empty(game.Errors);
        game.Dispose();
    }

    [Fact]
    public void They_keep_apart_land_their_soldiers_and_leave_no_heap()
    {
        List<FlightSimulation> flights = [];
        var nearest = float.MaxValue;
        for (var frame = 0; frame < 1800; frame++)
        {
            game.Step();
            flights = Scene.GetAll<FlightSimulation>();
            foreach (var (i, flight) in flights.Index())
                foreach (var other in flights[..i])
                    nearest = MathF.Min(nearest, Vector3.Distance(flight.vehicle!.Position, other.vehicle!.Position));
        }

        Assert.Equal(6, flights.Count);
        Assert.Equal(12, Scene.FindAllByTag("Soldier").Count(MissionManagerScript.IsEnemy));
        Assert.InRange(nearest, 5, 100);

        foreach (var (i, flight) in flights.Index())
        {
            flight.Position = i == 0 ? river : yard;
            flight.Send("OnTakeDamageAmount", 10_000f);
        }

        game.Run(0.5f);
        var wrecks = Scene.GetAll<Crash>();
        Assert.All(wrecks, wreck => Assert.InRange(wreck.Position.Y, 10, 50));   // wrecks begin to fall at the height of flight
        game.Run(20);
        Assert.Equal(1, wrecks.Count(wreck => !wreck.Owner.GetBelow<Model>()!.On));
        foreach (var (i, one) in wrecks.Index())
            Assert.All(wrecks[..i], other => Assert.True(Vector3.Distance(one.Position, other.Position) > 12));
    }
}
