/*
 * Loads missions from JSON layouts and checks the objects, rules and paths that come out, as well
 * as the way back from objects to JSON. The constructor gives the mission the holders into which
 * the loader puts its objects, and collects logged errors in faults. Tests call Load, then look at
 * the mission or let the game run; a valid layout must leave faults empty. Loading again on the
 * same mission replaces what the previous layout built.
 */
using System.Text.Json;

namespace Kestrova.Tests;

public sealed class LayoutTests : IDisposable
{
    /// <summary>Layouts refer to templates by their paths.</summary>
    static LayoutTests()
    {
        _ = new Template("Tests/LayoutMarker", o => o.Add<MissionIndicatorScript>());
        // The gun has an offset script because a layout may move children of a unit by name.
        _ = new Template("Tests/LayoutWalker", o =>
        {
            FlatLand.AddWalkerParts(o);
            o.Add<AITargetSelectionScript>();
            o.Child("Gun").Add<ChildOffsetScript>();
        });
    }

    readonly Skirmish skirmish = FlatLand.NewSkirmish();
    readonly MissionManagerLoadScript loader;
    /// <summary>
    /// Filled by the log handler that the constructor installs; the loader reports a bad layout
    /// there instead of throwing.
    /// </summary>
    readonly List<string> faults = [];

    MissionManagerScript Mission => skirmish.Mission;

    /// <summary>
    /// Runs after the field initialisers, so the skirmish and its mission exist by now.
    /// </summary>
    public LayoutTests()
    {
        // The holders stand away from the middle on purpose: the guard is later expected at the
        // world position (5, 0, 5) that its layout gives, not at one shifted by 100.
        SceneObject Holder(string name) => Mission.Owner.Child(name, position: new(100, 0, 0));
        foreach (var side in new[] { Mission.setupCivilian, Mission.setupAlly, Mission.setupEnemy })
        {
            side.objDest = Holder("Places");
            side.objSpawns = Holder("Spawns");
            side.objPaths = Holder("Paths");
            side.objSpawners = Holder("Spawners");
            side.objPrefabs = Holder("Units");
            side.objTriggers = Holder("Triggers");
        }

        Mission.indicators = Holder("Indicators");
        Mission.killTriggers = Holder("Volumes under the land");
        Mission.gifts = Holder("Gifts");
        loader = Mission.Owner.Add<MissionManagerLoadScript>();
        // Warnings and plain messages are let through; errors alone count as faults.
        skirmish.Game.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error)
                faults.Add(text);
        };
    }

    public void Dispose() => skirmish.Dispose();

    /// <summary>
    /// Text that is not valid JSON throws here, before the loader sees it. Faults in the content
    /// are the loader's to handle.
    /// </summary>
    void Load(string layout) => loader.Load(JsonDocument.Parse(layout).RootElement);

    [Fact]
    public void A_layout_builds_a_mission_that_can_be_played()
    {
        // A remnant of an earlier layout: loading must remove it both from the holder and from the
        // excluded units.
        Mission.excludeAllyUnits.Add(Mission.setupEnemy.objPrefabs!.Child("Left over"));
        Mission.cameraLookAt = Mission.Owner.Child("First look");

        // D: destinations, SP: spawn points, SPR: spawners, PF: units, TGS: triggers. In a group of a wave, "P": [0, 2] is the first spawn point.
        Load("""
            {
              "ENE": {
                "D": [{ "N": "Gate", "P": [0, 0, 40] }, { "N": "Well", "P": ["20", 0, 0], "S": 3 }],
                "SP": [{ "N": "Wood", "P": [-20, 0, 0] }],
                "SPR": [
                  { "A": 1, "TR": { "N": "First", "L": 16 }, "ASP": { "E": 1, "A": 1, "M": "PATH", "D": [1],
                    "W": [{ "A": 1, "G": [{ "P": [0, 2], "S": ["Tests/LayoutWalker"] }] }] } },
                  { "TR": { "N": "Later", "L": 16 }, "SPR": { "E": 1, "A": 1,
                    "W": [{ "A": 1, "G": [{ "P": [0, 1], "S": ["Tests/LayoutWalker"] }] }] } } ],
                "PF": [
                  { "D": "Tests/Nobody" },
                  { "D": "Tests/LayoutWalker", "N": "Guard", "L": 16, "P": [5, 0, 5], "HM": "250", "ATR": 80, "ATE": "?",
                    "AGF": { "M": "PATH", "D": [0] }, "OFF": { "Gun": { "P": [0, 1, 0] }, "Nothing": 1 } } ],
                "TGS": [{ "N": "Yard", "L": 23, "P": [0, 0, 30], "COL": [1, [0, 0, 0], [10, 10, 10]],
                  "TG": { "UT": "SoldierMG, Tank", "L": 65536, "TL": 1, "A": [{ "T": "SetWaveSpawnerActive", "R": [1, 4] }] } }]
              },
              "MM": { "INS": [{ "D": "Tests/LayoutMarker", "N": "Light", "INR": 30 }], "INM": "Light", "KT": [{ "P": [0, -50, 0] }],
                "RW": [["EnemiesKilled", "10"], 5], "RL": [["EnemyAtPoint", 2, "Any", ["Gate", "Nowhere"], true]], "PRW": 12,
                "CLA": [[0, 9, 40], [0, 0, 0, 1]] }
            }
            """);
        // The layout writes this number as text, "250", and it is read all the same.
        Assert.Equal(250, Unit.Get<HealthScript>()!.m_Health);
        Assert.Equal(80, Unit.Get<AITargetSelectionScript>()!.m_Range);
        // "?" is no valid switch, so the targeting stays on.
        Assert.True(Unit.Get<AITargetSelectionScript>()!.On);
        Assert.Equal(new Vector3(5, 0, 5), Unit.Position);
        // The offset for "Nothing", a child that the unit does not have, is passed over without a
        // fault.
        Assert.Equal(new Vector3(0, 1, 0), Unit.Find("Gun")!.LocalPosition);
        // The bare 5 is no rule, but it keeps its place in the list as an empty one.
        Assert.Equal([(WinCondition.EnemiesKilled, 10), (WinCondition.None, 0)], Mission.m_WinRules.Select(rule => (rule.m_Condition, rule.m_Threshold)));
        // "Nowhere" names no destination, so its place holds null instead of closing up.
        Assert.Equal(["Gate", null], Mission.m_LossRules.Single().m_Points.Select(point => point?.Name));
        // The mission finds its indicator by the name in "INM", which has to match one built from
        // "INS".
        Assert.Equal(30, Mission.missionIndicator!.detectionRadius);
        Assert.Equal(12, Mission.defaultWinPointRadius);
        // "PRW" sets the radius for winning alone; without a value the one for losing is 0.
        Assert.Equal(0, Mission.defaultLossPointRadius);
        // The look-at object set before loading is moved, so scripts that hold it keep a valid
        // reference.
        Assert.Equal(new Vector3(0, 9, 40), Mission.cameraLookAt.Position);
        // A scale must be a list of three numbers; the single 3 is read as zero.
        Assert.Equal(Vector3.Zero, Mission.setupEnemy.objDest!.Find("Well")!.Scale);
        Assert.Empty(Mission.excludeAllyUnits);

        skirmish.Game.Run(3);
        // The guard and the walker from the first spawner. The second spawner still waits for its
        // trigger.
        Assert.Equal(2, FlatLand.Enemies.Count);
        skirmish.Game.Run(8);   // long enough for the guard to reach the yard, which starts the second spawner
        Assert.Equal(3, FlatLand.Enemies.Count);
        Assert.Empty(faults);
    }

    /// <summary>
    /// Asserts on each use that one enemy unit exists, which also proves that the unknown template
    /// "Tests/Nobody" built nothing.
    /// </summary>
    SceneObject Unit => Assert.Single(Mission.setupEnemy.objPrefabs!.Children);

    [Fact]
    public void The_points_of_paths_are_numbered_across_all_of_them()
    {
        Load("""
            { "ALL": { "PN": [
              { "PB": [{ "N": "Road" }, "GlobalSineWave", 1, 2, 3, 0.5, 0.1, 7, [1, 0, -1]], "PN": [[{ "N": "a" }, 2, 4], 5, [{ "N": "b" }]] },
              { "PB": [{ "N": "Track" }], "PN": [[{ "N": "c" }, 0, 0, 1, 2, "Follow", [0, 1, 0, 1]]] } ] } }
            """);
        var nodes = Mission.setupAlly.objPaths!.GetAllBelow<PathNodeScript>();
        // The nodes are a = 0, b = 1 and c = 2; the stray 5 takes no number. So 2 leads from a
        // into the other path to c, 0 leads from c back to a, and b has no successor.
        Assert.Equal("a>c b> c>a", string.Join(" ", nodes.Select(node => $"{node.Owner}>{node.m_NextPathNode}")));
        var road = nodes[0].m_ParentPath!;
        Assert.True(road.isChangingOffsetEachNode);
        Assert.Equal(3, road.sineFrequencyMax);
        Assert.Equal(7, road.m_MaxOffset);
        // The order within a path differs from that in the layout: a carries 4 as its third value,
        // b carries none and comes first.
        Assert.Equal("b a", string.Join(" ", road.m_PathNodes.Select(node => node.Owner)));
        // The record of "Track" has a name but no path settings, so its node belongs to no path.
        Assert.Null(nodes[2].m_ParentPath);
        Assert.Equal(2, nodes[2].m_RightPathOffset);
        Assert.Equal(AIMovementOnTargetAcquired.Follow, nodes[2].m_AIStopOnTargetOverride);
        // The colour is written as red, green, blue and alpha from 0 to 1; alpha does not enter
        // the result.
        Assert.Equal(0x00ff00u, nodes[2].m_PathColor);
        Assert.Empty(faults);
    }

    /// <summary>
    /// Each case builds the destination "Gate" before or beside one bad value, so the test can tell
    /// what survives. Layers have to lie within 0 to 31, coordinates must be finite and of sensible
    /// size, and a rotation must not have length zero.
    /// </summary>
    [Theory]
    [InlineData("""{ "D": [{ "N": "Gate" }, 7] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }], "PN": [{ "PB": [{}], "PN": [[]] }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }], "PN": [{ "PB": [{}], "PN": [[{}, 9]] }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }], "SPR": [{ "TR": {}, "ASP": { "W": [3] } }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }], "TGS": [{ "TG": { "TL": 1 } }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }, { "L": -1 }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }, { "L": 32 }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }, { "P": [0, 1e30, 0] }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }, { "S": ["NaN", 1, 1] }] }""")]
    [InlineData("""{ "D": [{ "N": "Gate" }, { "R": [0, 0, 0, 0] }] }""")]
    public void A_fault_ends_a_layout_and_leaves_what_was_built(string side)
    {
        Load($$"""{ "ALL": {{side}}, "MM": { "RW": [["EnemiesKilled", 3]] } }""");
        Assert.Single(faults);
        Assert.NotNull(Mission.setupAlly.objDest!.Find("Gate"));
        // The mission's own settings are read after the sides, so the fault keeps the valid win
        // rule from being applied.
        Assert.Empty(Mission.m_WinRules);
        Load("""{ "MM": { "RW": [["EnemiesKilled", 3]] } }""");
        // The second layout does not mention the allies, yet their holder is cleared.
        Assert.Empty(Mission.setupAlly.objDest.Children);
        Assert.Single(Mission.m_WinRules);
    }

    [Fact]
    public void Records_are_read_as_they_were_written()
    {
        // Declared as object so that records of any type can be passed; the serializer then goes
        // by the runtime type.
        static JsonElement Written(object? record) => JsonSerializer.SerializeToElement(record);

        SceneObject New(string name) => new(name, Mission.Owner) { LocalScale = Vector3.One };
        var part = New("Part").Add<ChildOffsetScript>();
        var copy = New("Copy").Add<ChildOffsetScript>();
        part.Owner.LocalPosition = new(1, 2.5f, -3);
        part.Owner.LocalRotation = Turn.Euler(10, 20, 30);
        part.Owner.LocalScale = new(2);
        // The three values differ from those of a new object, so the copy can match only if all of
        // them travel through the JSON.
        copy.Load(Written(part.Pack()));
        Assert.Equal(part.Owner.LocalPosition, copy.Owner.LocalPosition);
        Assert.Equal(part.Owner.LocalRotation, copy.Owner.LocalRotation);
        Assert.Equal(part.Owner.LocalScale, copy.Owner.LocalScale);

        const string Hunt = """{"G":["Part","Copy"],"W":2.5,"R":1,"D":1,"M":0}""";
        // The names in "G" are looked up below the mission's owner, where both objects were
        // created.
        FindVIPData.Load(copy.Owner, JsonDocument.Parse(Hunt).RootElement, Mission.Owner);
        // Compares text, so the order of the keys and the form of the numbers must survive, too.
        Assert.Equal(Hunt, FindVIPData.Pack(copy.Get<FindVIP>()!).ToJsonString());

        const string PathJson = """{"E":0,"N":1,"F":1}""";
        var follow = New("Tank").Add<AIPathFollowScript>();
        var template = New("Other").Add<AIPathFollowScript>();
        // Records refer to destinations by index. The objects given here and the names given to
        // Pack must be in the same order, or the indices would change.
        AIPathFollowData.Load(follow, JsonDocument.Parse(PathJson).RootElement, [copy.Owner, part.Owner]);
        Assert.Equal(PathJson, AIPathFollowData.Pack(template, follow, ["Copy", "Part"]).ToJsonString());
    }

    /// <summary>
    /// With an empty loadout the drone takes the weapon of the lesson; otherwise the loadout of the
    /// layout prevails.
    /// </summary>
    [Theory]
    [InlineData("""["Cannon_K4C1"]""", WeaponType.Cannon_K4C1)]
    [InlineData("[]", WeaponType.Missile_K4M2)]
    public void A_lesson_arms_the_drone_unless_the_layout_does(string loadout, WeaponType carriedWeapon)
    {
        const string Lesson = """[["Missile_K4M2"],["Well",""]]""";
        // The weapon controller is added while the object is built, so it is there before the
        // drone's own script.
        var drone = Mission.Owner.Child("Rig", build: o => o.Add<PlayerWeaponControllerScript>()).Add<PlayerRudidControllerScript>();
        Load($$"""{ "ALL": { "D": [{ "N": "Well" }] }, "PL": { "DC": 70, "DL": {{loadout}}, "DTL": {{Lesson}} } }""");
        var lesson = drone.Get<PlayerRudidTutorialScript>()!;
        Assert.Equal(carriedWeapon, drone.m_WeaponLoadout.Single());
        Assert.Equal(70, lesson.m_DefaultCameraConstrainRadius);
        Assert.Equal(Lesson, PlayerRudidTutorialData.Pack(lesson).ToJsonString());
        Load("""{ "PL": {} }""");
        // The next layout has no lesson; the script is expected to be gone after one more step.
        skirmish.Game.Step();
        Assert.Null(drone.Get<PlayerRudidTutorialScript>());
    }

    [Fact]
    public void A_check_names_what_a_scene_lacks_and_what_it_has_twice()
    {
        Mission.rudidAnchor = Mission.Owner;
        // Both sides now share one holder, so its single "Gate" is met twice and reported as a
        // duplicate.
        Mission.setupAlly.objDest = Mission.setupEnemy.objDest;
        Mission.mainCamera = Mission.Owner.Add<Camera>();
        Mission.setupEnemy.objDest!.Child("Gate");
        foreach (var name in new[] { "a", "b", "a", "b", "b" })
            Mission.Owner.Child(name).Add<PathNodeScript>();

        Assert.False(loader.ValidateMission(out var found));
        // Each repetition beyond the first is reported: a occurs twice and gives one line, b
        // occurs three times and gives two.
        Assert.Equal("No Zuvez Camera Anchor set!,Duplicate Destination: Gate,Duplicate Path Node: a,Duplicate Path Node: b,"
            + "Duplicate Path Node: b", found.Replace('\n', ','));
    }
}
