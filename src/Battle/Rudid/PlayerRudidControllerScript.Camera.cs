namespace Kestrova;

/// <summary>The player sees the battlefield through the drone's camera, which hangs far above it and looks at the point of aim.</summary>
public sealed partial class PlayerRudidControllerScript
{
    /// <summary>Seconds until the rig rises or sinks at full speed.</summary>
    const float HEIGHT_SPEED_TIME = 0.5f;

    /// <summary>Metres a frame at full speed.</summary>
    const float HEIGHT_SPEED_MAX = 15;

    /// <summary>Metres to the rig's limits within which it slows down.</summary>
    const float HEIGHT_SPEED_CLAMP = 100;

    /// <summary>Metres a second: slower than this the aim only settles.</summary>
    const float DriftSpeed = 2;

    const float FieldOfViewFollowSpeed = 5;
    const float ViewFollowSpeed = 2.5f;
    const float MinAimDistance = 20;

    /// <summary>1 up, -1 down, 0 to stop.</summary>
    public static readonly Signal<int> OnCameraHeightEvent = new();

    /// <summary>1 to the right, -1 to the left, 0 to stop.</summary>
    public static readonly Signal<int> OnCameraRotateEvent = new();

    /// <summary>Raised with the point of aim, and how far from the anchor that can be. Nothing listens.</summary>
    public static readonly Signal<Vector3, float> OnRudidPos = new();

    public SceneObject? m_CameraRef { get => field.NullIfDestroyed(); set; }

    /// <summary>What the camera looks at.</summary>
    public SceneObject? m_CameraTargetRef { get => field.NullIfDestroyed(); set; }

    /// <summary>What the rig hangs from, and turns with.</summary>
    public SceneObject? m_AnchorRef { get => field.NullIfDestroyed(); set; }

    /// <summary>What the camera looks at when the mission starts.</summary>
    public SceneObject? cameraLookAtStart { get => field.NullIfDestroyed(); set; }

    public float m_CameraConstraintRadius = 500;
    public float m_CameraHeightMin = 300;
    public float m_CameraHeightMax = 900;

    /// <summary>The point on the ground at which the player aims now.</summary>
    public Vector3 m_DesiredCameraTargetPos;

    /// <summary>The field of view in degrees when the camera is fully zoomed in.</summary>
    public float m_ZoomFOV = 1.2f;

    /// <summary>Metres that the aim goes for a drag across the screen when the camera is fully zoomed in.</summary>
    public float m_ZoomDragSpeed = 170;

    /// <summary>0 for the plain view, 1 when fully zoomed in.</summary>
    public float Zoom { get; private set; }
    public bool m_ZoomActive => Zoom > 0;

    /// <summary>Speed at which the arrow keys move the aim, in shares of the screen a second: X to the right, Y away.</summary>
    public Vector2 KeyAimSpeed;

    /// <summary>The area around the aim in which the weapon hits.</summary>
    public UnitsInArea? unitsInArea { get => field.NullIfDestroyed(); set; }

    /// <summary>The area around the aim in which hidden units are found.</summary>
    public StealthUnitArea? StealthunitsInArea { get => field.NullIfDestroyed(); set; }

    Camera? m_Camera;
    float m_CameraHeightSpeed;

    /// <summary>Metres that the aim moves for a drag across the screen at the present zoom, before <see cref="m_dragInput"/> divides them.</summary>
    float m_DragSpeed = 4;   // replaced when the camera starts

    /// <summary>How directly the aim follows a drag. With more it glides less, and not as far.</summary>
    float m_dragInput = 1;

    float m_DesiredFov;

    /// <summary>True once <see cref="m_DesiredCameraTargetPos"/> has its first value.</summary>
    bool m_InitDesired;

    /// <summary>Seconds for which the player has moved the aim.</summary>
    float dragSeconds;

    void ListenToCamera()
    {
        Listen(OnCameraHeightEvent, OnCameraHeight);
        Listen(OnCameraRotateEvent, OnCameraRotate);
        Listen(MessageManagerScript.PlayerToggleZOOMEventList, OnPlayerToggleZOOM);
        Listen(MessageManagerScript.onDragValueChnage, onDragValueChnage);
        ListenToView();
        ListenToKillCamera();
    }

    void PrepareCamera()
    {
        m_AnchorRef ??= Owner.Parent;
        m_CameraRef ??= Owner.GetBelow<Camera>(inactiveToo: true)?.Owner;
        m_Camera = m_CameraRef?.Get<Camera>();
        if (PersistentDataManager.CurrentDragSpeed == 0)
            PersistentDataManager.CurrentDragSpeed = PersistentDataManager.MaxDragSpeed;

        PrepareView();
    }

    void StartCamera()
    {
        // These have places of their own on the battlefield.
        unitsInArea?.Owner.SetParent(null);
        FollowCam?.Owner.SetParent(null);
        m_DefaultCamPos = m_CameraRef?.LocalPosition ?? default;
        if (m_Camera != null)
            m_Camera.FieldOfView = m_DesiredFov;

        RaiseThermal();
        ResetRudidCameraZoom();
        m_CamShakeOffset = default;
    }

    [Message] void OnParentAttached(SceneObject parent) => m_AnchorRef = parent;

    void UpdateRudidCamera()
    {
        if (m_CurrentRudidWeapon is { } weapon)
        {
            m_DesiredFov = InterpolateByZoom(weapon.m_CameraFov, m_ZoomFOV);
            m_CamShakeDampRate = 2.5f;
            onDragValueChnage();
            return;
        }

        m_DesiredFov = 30;
        m_DragSpeed = 250;
        m_CamShakeOffset = default;
        m_CamShakeDampRate = 5;
    }

    void onDragValueChnage()
    {
        m_dragInput = PersistentDataManager.CurrentDragRegistanceSpeed;
        m_DragSpeed = InterpolateByZoom(PersistentDataManager.CurrentDragSpeed, m_ZoomDragSpeed);
    }

    /// <summary>Finds the value for the present zoom between those of the plain and the zoomed view. Each step of the zoom enlarges the picture by the same factor.</summary>
    float InterpolateByZoom(float plain, float zoomed) => plain <= 0 ? plain : plain * MathF.Pow(zoomed / plain, Zoom);

    bool CanZoom => m_CurrentRudidWeapon is null or { m_CanZoomIn: true };

    void OnPlayerToggleZOOM() => ZoomTo(m_ZoomActive ? 0 : 1);

    public void ZoomTo(float share)
    {
        share = CanZoom ? MathF.Round(Math.Clamp(share, 0, 1), 3) : 0;
        if (share == Zoom)
            return;

        Zoom = share;
        if (m_ZoomActive)
            MessageManagerScript.PlayerZOOMOnEvent();
        else if (CanZoom)
            MessageManagerScript.PlayerZOOMOffEvent(playSound: true);

        UpdateRudidCamera();
    }

    void ResetRudidCameraZoom()
    {
        Zoom = 0;
        if (CanZoom)
            MessageManagerScript.PlayerZOOMOffEvent(playSound: false);
        else
            MessageManagerScript.PlayerZOOMDisableEvent();

        UpdateRudidCamera();
    }

    void OnCameraRotate(int dir) => m_AnchorRef?.Get<ObjectRotateScript>()?.ChangeDirection(dir, dir != 0);

    void OnCameraHeight(int dir)
    {
        StopTask(nameof(DelayedCameraHeight));
        StartTask(DelayedCameraHeight(dir));   // changes the speed of the camera's rise
    }

    /// <summary>Changes the speed at which the camera rises or sinks, little by little. Delays nothing, despite the name.</summary>
    Steps DelayedCameraHeight(int dir)
    {
        var start = dir == 0 ? m_CameraHeightSpeed : MathF.Min(0, m_CameraHeightSpeed);   // a rig that still rises begins at 0 again
        var target = dir * HEIGHT_SPEED_MAX;
        var length = dir == 0 ? HEIGHT_SPEED_TIME / 2 : HEIGHT_SPEED_TIME;
        var secondsLeft = length;
        while (secondsLeft > 0)
        {
            yield return NextFrame;
            secondsLeft -= Time.Delta;
            m_CameraHeightSpeed = float.Lerp(target, start, MathF.Max(0, secondsLeft) / length);
        }
    }

    protected override void OnFrame()
    {
        if (m_CameraHeightSpeed == 0 || Time.Scale == 0)
            return;

        var position = Owner.LocalPosition;
        var room = m_CameraHeightSpeed > 0 ? m_CameraHeightMax - position.Y : position.Y - m_CameraHeightMin;
        position.Y += m_CameraHeightSpeed * Math.Clamp(room / HEIGHT_SPEED_CLAMP, 0, 1);
        Owner.LocalPosition = position with { Y = Math.Clamp(position.Y, m_CameraHeightMin, m_CameraHeightMax) };
    }

    protected override void OnAfterFrame()
    {
        var isBeforeMission = MissionManagerScript.GetMissionState() is MissionState.Invalid or MissionState.Intro or MissionState.CutScene;
        if (isBeforeMission || m_Camera is not { } camera)
            return;

        if (!m_InitDesired && m_CameraTargetRef is { } start)
        {
            m_InitDesired = true;
            m_DesiredCameraTargetPos = start.Position;
        }

        camera.FieldOfView = float.Lerp(camera.FieldOfView, m_DesiredFov, MathF.Min(1, Time.Delta * FieldOfViewFollowSpeed));
        Shake(camera);
        if (IsPlaying)
            UpdateTargetDrag(camera);
    }

    /// <summary>Lets the aim glide after the finger and the arrows, and a little on when they stop.</summary>
    void UpdateTargetDrag(Camera camera)
    {
        m_DragPos += new Vector3(KeyAimSpeed * Time.Delta, 0);
        var step = (m_DragPos - m_LastDragPos) * Time.Delta * ViewFollowSpeed;
        m_LastDragPos += step * m_dragInput;
        CheckAimLesson(metres: step.Length() * m_DragSpeed);
        var aim = m_DesiredCameraTargetPos
            + Vector3.Transform(new Vector3(-step.X, step.Y, 0) * m_DragSpeed, camera.Owner.Rotation);   // +X is on the left
        aim.Y = m_DesiredCameraTargetPos.Y;
        aim = KeepAway(aim, camera.Position with { Y = aim.Y }, MinAimDistance);
        if (m_AnchorRef is { } anchor)
            aim = KeepWithin(aim, anchor.Position with { Y = aim.Y }, m_CameraConstraintRadius);

        aim.Y = Game.Current.Drawing.Ground?.SurfaceAt(aim.X, aim.Z) ?? 0;
        m_DesiredCameraTargetPos = aim;

        if (m_CameraTargetRef is { } target)
            target.Position = aim + m_CurrentCamShake;

        Follow(unitsInArea);
        Follow(StealthunitsInArea);
        OnRudidPos.Raise(aim, m_CameraConstraintRadius);

        void Follow(Component? area)
        {
            if (area == null || area.Position == aim)
                return;

            area.Position = aim;
            area.Rotation = Turn.Yaw(Turn.YawOf(camera.Owner.Rotation));
        }
    }

    /// <summary>Ends the lesson on aiming after a while, or at once when the aim rests on the enemy whom the lesson means.</summary>
    void CheckAimLesson(float metres)
    {
        if (InGameFtueManager.self is not { } lessons)
            return;

        var isMoving = metres > DriftSpeed * Time.Delta;
        if (isMoving)
            dragSeconds += Time.Delta;

        var isLearnt = isMoving
            ? dragSeconds > lessons.FtueDragTime
            : dragSeconds > 0 && lessons.IsAimedAtEnemy(m_DesiredCameraTargetPos);
        if (isLearnt)
            MessageManagerScript.OnFtueDragCompletedEvent();
    }

    static Vector3 KeepAway(Vector3 point, Vector3 from, float minDistance)
    {
        var distance = Vector3.Distance(point, from);
        return distance > 0 && distance < minDistance ? from + (point - from) * (minDistance / distance) : point;
    }

    static Vector3 KeepWithin(Vector3 point, Vector3 around, float maxDistance)
    {
        var distance = Vector3.Distance(point, around);
        return distance > maxDistance ? around + (point - around) * (maxDistance / distance) : point;
    }
}
