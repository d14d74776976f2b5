namespace Kestrova;

public sealed partial class MissionScene
{
    /// <summary>Metres from the middle of its circle at which the drone flies.</summary>
    const float CircleRadius = 430;

    /// <summary>Metres above the ground at which the drone flies.</summary>
    const float Height = 430;

    /// <summary>Degrees a second by which the view circles the battlefield.</summary>
    const float CircleSpeed = 0.7f;

    /// <summary>Builds the drone and its camera. Returns the drone, and the point at which the camera looks.</summary>
    (SceneObject Drone, SceneObject Target) BuildRig()
    {
        var middle = FindOrCreateObject(plan.Middle, "Middle").Position;
        var anchor = new SceneObject("RudidAnchor") { Tag = "RudidAnchor", Position = middle };
        anchor.Add<ObjectRotateScript>(turn => turn.m_RotateRate.Y = CircleSpeed);
        var target = new SceneObject("LookAt") { Position = FindOrCreateObject(plan.Camera.Start ?? plan.Middle, "Start").Position };
        if (Resources.Template("Rudid/PlayerRudid_Prefab") is not { } template)
        {
            LogFault("there is no drone");
            return (anchor, target);
        }

        var drone = template.New(Vector3.Transform(new(0, Height, CircleRadius), Turn.Yaw(plan.Camera.From)), anchor);
        if (drone.Get<PlayerRudidControllerScript>() is { } controller)
        {
            controller.m_CameraConstraintRadius = plan.Reach;
            controller.m_CameraTargetRef = target;
            controller.cameraLookAtStart = target;
        }

        if (drone.GetBelow<LookAtScript>(inactiveToo: true) is { } camera)
            camera.m_LookTargetRef = target;

        return (drone, target);
    }

    void SetUp(MissionManagerScript mission, (SceneObject Drone, SceneObject Target) rig)
    {
        mission.sceneName = id;
        mission.m_WinRules = [.. plan.Win.Select(plannedRule => FillRule(plannedRule, new WinRule { m_Condition = plannedRule.When }))];
        mission.m_LossRules = [.. plan.Lose.Select(plannedRule => FillRule(plannedRule, new LossRule { m_Condition = plannedRule.When }))];
        var shown = mission.m_WinRules.Concat<Rule>(mission.m_LossRules).Where(rule => rule.m_DisplayString != "").ToArray();
        for (var row = 0; row < shown.Length; row++)
            shown[row].m_statsDisplayOrder = (StatsDisplayOrder)(row + 1);

        var camera = plan.Camera;
        mission.cameraLookAt = rig.Target;
        mission.mainCamera = rig.Drone.GetBelow<Camera>(inactiveToo: true);
        mission.m_MissionInroSqeuenceList =
            [.. camera.Intro.Select(stop => new NodeObjectInfo { nodeTransform = FindOrCreateObject(stop.At, "Intro"), waitTime = stop.Wait })];
        mission.cameraFOVForIntroMarker = camera.IntroZoom;
        mission.cameraPositionAfterIntroSequence = FindOrCreateObject(camera.Start ?? plan.Middle, "Start");
        mission.m_CutSceneDataList = [.. camera.CutScenes.Select(cutScene => new CutSceneData
        {
            cutSceneID = cutScene.Scene, targetTransform = FindOrCreateObject(cutScene.At, "Look"), targetFOV = cutScene.Zoom, duration = cutScene.Seconds,
        })];
        mission.m_CameraOnMissionWin = camera.Won;
        mission.m_CameraOnMissionLose = camera.Lost;
        mission.cameraZoomTo = camera.EndZoom;
        mission.cameraZoomToOnLose = camera.LostZoom;
        mission.moveToLocation = FindOrCreateObject(camera.End ?? plan.Middle, "End");
        mission.ResultsDelay = camera.EndSeconds ?? mission.ResultsDelay;
        if (plan.Home is { } home)
            mission.destinationModifier = new() { traversalMode = TraverseMode.PATH, potentialDestinations = FindOrCreateObjects(home) };   // for allied soldiers after a victory

        mission.m_FailMessageList = HVJsonHelper.Deserialize<List<StructLoseReasionConfig>>(Resources.Text("failures")) ?? [];
        if (plan.Noise is { } noise)
        {
            var meter = mission.Owner.Add<FrenzyModeController>();
            foreach (var (member, value) in noise)
                Set(meter, member, value);
        }

        AddLessons(mission);
        foreach (var (member, value) in plan.Set)
            Set(mission, member, value);
    }

    /// <summary>Adds the lessons that a new player has here.</summary>
    void AddLessons(MissionManagerScript mission)
    {
        if (Lessons.Read().GetMissionLessons(id) is not [var first, ..] steps)
            return;

        mission.SaveState = first.chapter;
        new SceneObject("Tutorial").Add<IngameFtueTutorial>(lesson =>
        {
            lesson.SaveState = first.chapter;
            lesson.currentState = first.step;
            lesson.WaitingTime = first.wait;
            lesson.listFtueObj = steps;
        });
    }

    T FillRule<T>(PlannedRule plannedRule, T rule) where T : Rule
    {
        rule.m_Threshold = plannedRule.Count;
        rule.m_UnitType = plannedRule.Unit;
        rule.m_KilledBy = plannedRule.By;
        rule.m_DeactivateUnitAtPoint = plannedRule.Leave;
        rule.m_DisplayString = plannedRule.Text;
        rule.m_MessageKey = plannedRule.Says;
        var isClock = rule is WinRule { m_Condition: WinCondition.TimeExpired }
            or LossRule { m_Condition: LossCondition.TimeExpired };
        rule.m_DisplayType = isClock ? DisplayStatsType.Countdown : DisplayStatsType.Stats;
        if (plannedRule.With is { } weapon
            && !Enum.TryParse(weapon, out rule.m_WeaponCatagory) && !Enum.TryParse(weapon, out rule.m_WeaponPK))
            LogFault($"'{weapon}' is no weapon");

        if (plannedRule.At is not { } location)
            return rule;

        rule.m_Points = [.. FindOrCreateObjects(location, "Point").Select(spot => CreateZone(spot, rule, plannedRule.Within))];
        return rule;
    }

    /// <summary>Makes a point for this rule alone, as others may use the same spot with another radius. A ring shows it to the player.</summary>
    static SceneObject CreateZone(SceneObject spot, Rule rule, float radius)
    {
        var isRefuge = rule is WinRule { m_Condition: WinCondition.AlliesAtPoint or WinCondition.AlliesRescued };
        if (radius <= 0)
            radius = rule is WinRule ? MissionManagerScript.WinPointRadius : MissionManagerScript.LossPointRadius;

        var zone = new SceneObject(spot.Name) { Position = spot.Position, Layer = Layers.IndexOf("Trigger") };
        zone.Add<SphereCollider>(ball => { ball.IsTrigger = true; ball.Radius = radius; });
        Resources.Template("Marks/Zone")?.New(parent: zone, configure: ring => ring.LocalScale = new(2 * radius));
        zone.Add<EnemyAlertUIScript>(area =>   // colours the ring while somebody is inside
        {
            area.detectionRadius = radius;
            if (isRefuge)
                area.AwaitAllies();
        });
        return zone;
    }
}
