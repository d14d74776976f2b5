using System.Collections.Immutable;

namespace Kestrova.World;

/// <summary>What is seen in the newsreels, each a scene by its name: a place, people who go about their day, and a camera for fifteen seconds.</summary>
[InitializedAtStart]
static partial class Newsreels
{
    static readonly ImmutableArray<Scene> all =
    [
        .. new (string Name, Action Show)[]
        {
            ("Reel_Bread", ShowBread), ("Reel_Boats", ShowBoats), ("Reel_Pass", ShowPass), ("Reel_Cranes", ShowCranes),
            ("Reel_Granary", ShowGranary), ("Reel_Bus", ShowBus), ("Reel_River", ShowRiver), ("Reel_Lamp", ShowLamp),
            ("Reel_Bell", ShowBell), ("Reel_Radio", ShowRadio),
        }.Select(reel => new Scene(NewsreelScreen.ScenePrefix + reel.Name, reel.Show)),
    ];

    static Ground Ground => Game.Current.Drawing.Ground!;

    static SceneObject AddStanding(string name, float x, float z, float yaw, string? animation = null) => ScenePlacement.AddModel(name, x, z, yaw, animation: animation);

    /// <summary>Things of one kind that the place has, found while the scene is still being built.</summary>
    static List<SceneObject> FindThings(string kind) => [.. Game.Current.Roots.Where(o => o.Name.EndsWith(kind))];

    static void AddChimneySmoke(float x, float z, float height) =>
        ScenePlacement.AddEffect<Smoke>(Ground.PointAt(x, z, height), smoke => { smoke.Size = 1; smoke.PrewarmSeconds = 9; });

    /// <summary>Runs an action after this many seconds, with a tween that does nothing else: only components have timers.</summary>
    static void RunAt(this SceneObject o, float second, Action action) => _ = new Tween(o, 0.1f, _ => { }) { Delay = second, Completed = action };
}
