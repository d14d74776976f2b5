namespace Kestrova;

/// <summary>Where the camera looks while the player doesn't steer it.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Seconds after which the first units are there.</summary>
    const float FirstWaveDelay = 0.5f;

    /// <summary>Metres between the aim and the first enemy for a player who learns to aim.</summary>
    const float MinDragDistance = 14;

    public Camera? mainCamera;

    /// <summary>The point that the camera looks at.</summary>
    public SceneObject? cameraLookAt;

    public NodeObjectInfo[] m_MissionInroSqeuenceList = [];

    /// <summary>The field of view at the first stop of the intro, in degrees; 0 keeps it as it is.</summary>
    public float cameraFOVForIntroMarker;

    /// <summary>Nothing in the game sets this. It moves to the first stop of the intro.</summary>
    public DetachFromParentScript? m_DetachFromParentScript;

    /// <summary>Where the camera looks when play begins.</summary>
    public SceneObject? cameraPositionAfterIntroSequence;

    /// <summary>An object that only the intro shows.</summary>
    public SceneObject? MarkerObj;

    public CutSceneData[] m_CutSceneDataList = [];

    Vector3 cutSceneMoveTo;

    /// <summary>Moves the point that the camera looks at softly within a second. A <paramref name="fieldOfView"/> of 0 keeps the present one.</summary>
    Steps Glide(Vector3 to, float fieldOfView = 0) => Glide(() => to, fieldOfView, keepsFollowing: false);

    /// <summary>Follows <paramref name="target"/> until something else moves the camera.</summary>
    Steps Accompany(SceneObject target, float fieldOfView) => Glide(() => target.Position, fieldOfView, keepsFollowing: true);

    Steps Glide(Func<Vector3> to, float fieldOfView, bool keepsFollowing)
    {
        var from = cameraLookAt!.Position;
        var startFieldOfView = mainCamera?.FieldOfView ?? 0;
        var time = 0f;
        while (true)
        {
            var progress = Ease.InOut(Math.Min(1, time));
            cameraLookAt.Position = Vector3.Lerp(from, to(), progress);
            if (fieldOfView > 0 && mainCamera != null)
                mainCamera.FieldOfView = float.Lerp(startFieldOfView, fieldOfView, progress);

            if (time >= 1 && !keepsFollowing)
                yield break;

            yield return NextFrame;
            time += Time.Delta;
        }
    }

    void PrepareIntroCamera()
    {
        if (cameraLookAt is null || cameraFOVForIntroMarker <= 0 || m_MissionInroSqeuenceList is not [var first, ..]
            || m_DetachFromParentScript is not { } start)
            return;

        start.m_RecenterRef = first.nodeTransform;
        start.UpdatePosition();
    }

    void PlayMissionIntroSequence()
    {
        MessageManagerScript.OnIntroSequnceStartedEvent(true);
        if (IsMatch)
            return;   // a match begins for all players at once

        if (cameraLookAt is null || m_MissionInroSqeuenceList.Length == 0)
            ShowMissionInfo();   // the goals, without the briefing
        else
            StartTask(ShowIntro());
    }

    Steps ShowIntro()
    {
        var fieldOfView = cameraFOVForIntroMarker;
        foreach (var node in m_MissionInroSqeuenceList)
        {
            yield return Until(StartTask(Glide(node.nodeTransform.Position, fieldOfView)));
            fieldOfView = 0;
            foreach (var triggerObject in node.nodeTransformList)
                triggerObject.Get<TriggerScript>()?.FireTrigger();

            yield return Seconds(node.waitTime);
        }

        OpenBriefing();
    }

    void ReleaseIntroCamera()
    {
        StopTask(nameof(ShowIntro));
        StopTask(nameof(Glide));
        if (cameraPositionAfterIntroSequence != null && cameraLookAt != null)
            cameraLookAt.Position = cameraPositionAfterIntroSequence.Position;

        if (MarkerObj != null)
            MarkerObj.Active = false;
    }

    bool LearnsToAim => SaveState == eINGAME_FTUE_SAVE_STATE.First_Mission && !canLose && !PersistentDataManager.AreLessonsSkipped;

    /// <summary>
    /// Turns the camera to the nearest enemy as play begins, unless the player looks round already. For a player who learns to aim it stops
    /// beside that enemy.
    /// </summary>
    Steps FaceEnemy()
    {
        yield return Seconds(FirstWaveDelay);
        if (cameraLookAt is null || RudidController is not { } drone)
            yield break;

        var start = cameraLookAt.Position;
        if (FlatDistance(drone.m_DesiredCameraTargetPos, start) >= 1)
            yield break;

        var nearest = Enemies().FindAll(TransformWithinLevelConstraint).MinBy(enemy => FlatDistance(enemy.Position, start));
        if (nearest != null)
            moveCamera(nearest, aside: LearnsToAim ? MinDragDistance : 0);
    }

    public void ActiateCutScene(CutSceneID id)
    {
        if (cameraLookAt is null || IsDecided || Array.Find(m_CutSceneDataList, scene => scene.cutSceneID == id) is not { } found)
            return;

        StopTask(nameof(PlayCutScene));
        StopTask(nameof(Glide));
        StartTask(PlayCutScene(found));
    }

    Steps PlayCutScene(CutSceneData scene)
    {
        SetState(MissionState.CutScene);
        cutSceneMoveTo = scene.targetTransform.Position;
        var glide = StartTask(Glide(cutSceneMoveTo, scene.targetFOV));
        yield return Seconds(scene.duration);
        glide.Stop();
        if (GetMissionState() != MissionState.CutScene)   // the player has left, or a match has ended
            yield break;

        LookAt(cutSceneMoveTo);
        SetState(MissionState.InProgress);
    }

    /// <summary>Nothing in the game uses this. Returns to what the last cut-scene showed, after all that moves the camera in this frame.</summary>
    public Steps setCamposition()
    {
        yield return EndOfFrame;
        LookAt(cutSceneMoveTo);
    }

    /// <summary>Sets where the camera looks. The player steers on from there.</summary>
    void LookAt(Vector3 position)
    {
        cameraLookAt!.Position = position;
        if (RudidController is { } drone)
            drone.m_DesiredCameraTargetPos = position;
    }

    /// <summary>Turns the camera to <paramref name="target"/>, or <paramref name="aside"/> metres to the left of it, within half a second.</summary>
    public void moveCamera(SceneObject target, float aside = 0)
    {
        StopTask(nameof(CameraTransition));
        if (cameraLookAt != null)
            StartTask(CameraTransition(target, aside));
    }

    Steps CameraTransition(SceneObject target, float aside)
    {
        var offset = mainCamera is null ? default : mainCamera.Owner.Left * aside;
        for (var time = 0f; time < 1 && target.NullIfDestroyed() != null; time += 2 * Time.Delta)
        {
            var current = cameraLookAt!.Position;
            LookAt(Vector3.Lerp(current, (target.Position + offset) with { Y = current.Y }, Ease.InOut(time)));
            yield return EndOfFrame;
        }
    }
}
