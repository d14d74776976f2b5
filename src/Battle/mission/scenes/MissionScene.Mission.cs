namespace Kestrova;

public sealed partial class MissionScene
{
    /// Metres from the middle of its circle at which the drone flies, and its height.
    const float Away = 430, Height = 430;

    /// Degrees a second by which the view circles the battlefield.
    const float Circles = 0.7f;

    /// The drone with its camera, and the point that this looks at.
    (SceneObject Drone, SceneObject Target) BuildRig()
    {
        var middle = One(plan.Middle, "Middle").Position;
        var anchor = new SceneObject("RudidAnchor") { Tag = "RudidAnchor", Position = middle };
        anchor.Add<ObjectRotateScript>(turn => turn.m_RotateRate.Y = Circles);
        var target = new SceneObject("LookAt") { Position = One(plan.Camera.Start ?? plan.Middle, "Start").Position };
        if (Resources.Template("Rudid/PlayerRudid_Prefab") is not { } template)
        {
            Fault("there is no drone");
            return (anchor, target);
        }
        var drone = template.New(Vector3.Transform(new(0, Height, Away), Turn.Yaw(plan.Camera.From)), anchor);
        if (drone.Get<PlayerRudidControllerScript>() is { } controller)
            (controller.m_CameraConstraintRadius, controller.m_CameraTargetRef, controller.cameraLookAtStart) = (plan.Reach, target, target);
        if (drone.GetBelow<LookAtScript>(inactiveToo: true) is { } camera)
            camera.m_LookTargetRef = target;
        return (drone, target);
    }

    void SetUp(MissionManagerScript mission, (SceneObject Drone, SceneObject Target) rig)
    {
        mission.sceneName = id;
        mission.m_WinRules = [.. plan.Win.Select(planned => Rule(planned, new WinRule { m_Condition = planned.When }))];
        mission.m_LossRules = [.. plan.Lose.Select(planned => Rule(planned, new LossRule { m_Condition = planned.When }))];
        var shown = mission.m_WinRules.Concat<Rule>(mission.m_LossRules).Where(rule => rule.m_DisplayString != "").ToArray();
        for (var row = 0; row < shown.Length; row++)
            shown[row].m_statsDisplayOrder = (StatsDisplayOrder)(row + 1);

        var camera = plan.Camera;
        (mission.cameraLookAt, mission.mainCamera) = (rig.Target, rig.Drone.GetBelow<Camera>(inactiveToo: true));
        mission.m_MissionInroSqeuenceList =
            [.. camera.Intro.Select(stop => new NodeObjectInfo { nodeTransform = One(stop.At, "Intro"), waitTime = stop.Wait })];
        mission.cameraFOVForIntroMarker = camera.IntroZoom;
        mission.cameraPositionAfterIntroSequence = One(camera.Start ?? plan.Middle, "Start");
        mission.m_CutSceneDataList = [.. camera.CutScenes.Select(look => new CutSceneData
        {
            cutSceneID = look.Scene, targetTransform = One(look.At, "Look"), targetFOV = look.Zoom, duration = look.Seconds,
        })];
        (mission.m_CameraOnMissionWin, mission.m_CameraOnMissionLose) = (camera.Won, camera.Lost);
        (mission.cameraZoomTo, mission.cameraZoomToOnLose) = (camera.EndZoom, camera.LostZoom);
        mission.moveToLocation = One(camera.End ?? plan.Middle, "End");
        mission.LastLook = camera.EndSeconds ?? mission.LastLook;
        if (plan.Home is { } home)
            mission.destinationModifier = new() { traversalMode = TraverseMode.PATH, potentialDestinations = At(home) };
        mission.m_FailMessageList = HVJsonHelper.Deserialize<List<StructLoseReasionConfig>>(Resources.Text("failures")) ?? [];
        if (plan.Noise is { } noise)
        {
            var meter = mission.Owner.Add<FrenzyModeController>();
            foreach (var (member, value) in noise)
                Set(meter, member, value);
        }
        Teach(mission);
        foreach (var (member, value) in plan.Set)
            Set(mission, member, value);
    }

    /// Adds the lessons that a new player has here.
    void Teach(MissionManagerScript mission)
    {
        if (Lessons.Read().In(id) is not [var first, ..] steps)
            return;
        mission.SaveState = first.chapter;
        new SceneObject("Tutorial").Add<IngameFtueTutorial>(lesson => (lesson.SaveState, lesson.currentState, lesson.WaitingTime,
            lesson.listFtueObj) = (first.chapter, first.step, first.wait, steps));
    }

    T Rule<T>(PlannedRule planned, T rule) where T : Rule
    {
        (rule.m_Threshold, rule.m_UnitType, rule.m_KilledBy) = (planned.Count, planned.Unit, planned.By);
        (rule.m_DeactivateUnitAtPoint, rule.m_DisplayString, rule.m_MessageKey) = (planned.Leave, planned.Text, planned.Says);
        var isClock = rule is WinRule { m_Condition: WinCondition.TimeExpired }
            or LossRule { m_Condition: LossCondition.TimeExpired };
        rule.m_DisplayType = isClock ? DisplayStatsType.Countdown : DisplayStatsType.Stats;
        if (planned.With is { } weapon
            && !Enum.TryParse(weapon, out rule.m_WeaponCatagory) && !Enum.TryParse(weapon, out rule.m_WeaponPK))
            Fault($"'{weapon}' is no weapon");
        if (planned.At is not { } where)
            return rule;
        rule.m_Points = [.. At(where, "Point").Select(spot => Zone(spot, rule, planned.Within))];
        return rule;
    }

    /// Makes a point for this rule alone, as others may use the same spot with another radius. A ring shows it to the player.
    static SceneObject Zone(SceneObject spot, Rule rule, float radius)
    {
        var isRefuge = rule is WinRule { m_Condition: WinCondition.AlliesAtPoint or WinCondition.AlliesRescued };
        if (radius <= 0)
            radius = rule is WinRule ? MissionManagerScript.WinPointRadius : MissionManagerScript.LossPointRadius;
        var zone = new SceneObject(spot.Name) { Position = spot.Position, Layer = Layers.Number("Trigger") };
        zone.Add<SphereCollider>(ball => (ball.IsTrigger, ball.Radius) = (true, radius));
        Resources.Template("Marks/Zone")?.New(parent: zone, before: ring => ring.LocalScale = new(2 * radius));
        zone.Add<EnemyAlertUIScript>(area =>
        {
            area.detectionRadius = radius;
            if (isRefuge)
                area.AwaitAllies();
        });
        return zone;
    }
}
