namespace Kestrova;

/// <summary>
/// Links a unit to its mark on the HUD: makes it, keeps it over the unit or at the edge of the view, and tells it how the
/// unit is doing.
/// </summary>
public sealed partial class UIUnitScript : Component
{
    /// <summary>Window pixels: nearer to an edge counts as out of view.</summary>
    const float ICON_SIZE = 16;

    const float FirstCheckDelay = 0.25f;
    const float CheckInterval = 0.5f;

    /// <summary>A unit is in front of the camera if the cosine between the camera's direction and that from the unit to the camera is below this.</summary>
    const float MaxFacingDot = -0.2f;

    static readonly uint m_LOSMask = Layers.Mask("Building", "Ground");

    /// <summary>Metres from the unit to the point that is marked.</summary>
    public Vector3 m_IdentMarkerOffset = new(0, 3, 0);

    public UIUnitIdentScript? m_IdentMarker { get => field.NullIfDestroyed(); private set; }

    /// <summary>Whether the unit is in view now.</summary>
    public bool m_OnScreen;

    /// <summary>Whether the unit was in view when <see cref="RaiseVisibility"/> was last called.</summary>
    bool m_isOnScreen;

    bool m_Visible;
    bool m_IsLockedOn;
    UnitType m_unitType;
    IStealth? stealth;
    HealthScript? m_Health;
    LockedByWeaponScript? m_LockedByWeapon;
    TrackedByProjScript? m_TrackedByProj;

    protected override void OnCreated()
    {
        m_unitType = TypeInfoScript.UnitTypeOf(Owner);
        stealth = Get<IStealth>();
        m_Health = GetAbove<HealthScript>();
        m_LockedByWeapon = Get<LockedByWeaponScript>();
        m_TrackedByProj = Get<TrackedByProjScript>();
        m_ECMZoneEmitter = Owner.Children.Any(child => child.Tag == EcmZoneTag);
        m_Health?.DamageTakenEventList += OnDamageTaken;
        Listen(MessageManagerScript.MissionEndEventList, _ => On = false);
        Listen(MessageManagerScript.ChallengeCompletedEventList, OnChallengeCompleted);
    }

    protected override void OnDestroyed()
    {
        m_Health?.DamageTakenEventList -= OnDamageTaken;
        m_IdentMarker?.Owner.Destroy();
    }

    /// <summary>Runs also when the unit comes back from the pool.</summary>
    protected override void OnEnabled()
    {
        m_Visible = false;
        stealth?.OnActivateEvent += Hide;
        stealth?.OnDeActivateEvent += Unhide;
        Every(CheckInterval, CheckVisible, FirstCheckDelay);
        if (m_IdentMarker is null)
            CreateMarker();

        OnChangedLayer(Owner.Layer);
        stealth?.Activate();
        StartTask(Follow());
    }

    protected override void OnDisabled()
    {
        StopTask(nameof(Follow));
        DisableBuildingReticle();   // hides the mark
        ECMEmitters.Clear();
        stealth?.OnActivateEvent -= Hide;
        stealth?.OnDeActivateEvent -= Unhide;
    }

    void Hide() => m_IdentMarker?.m_isStealth = true;
    void Unhide() => m_IdentMarker?.m_isStealth = false;

    void CreateMarker()
    {
        m_IdentMarker = UIUnitIdentScript.Template.New().Get<UIUnitIdentScript>()!;
        m_IdentMarker.m_3dUnitRef = Owner;
        MarkIfMissionTarget();
    }

    /// <summary>Gives the mark the unit's side, which is read from its layer.</summary>
    [Message] void OnChangedLayer(int before)
    {
        if (m_IdentMarker is not { } marker)
            return;

        marker.OnSetTeam(Owner);
        marker.Owner.Active = true;
    }

    /// <summary>Hides the mark of any unit, since it is dead or gone.</summary>
    public void DisableBuildingReticle()
    {
        m_Visible = false;
        CancelCall(CheckVisible);
        m_IdentMarker?.Owner.Active = false;
    }

    /// <summary>Moves the mark at the end of each frame, when the camera has turned. Units may be there before the camera.</summary>
    Steps Follow()
    {
        while (true)
        {
            yield return EndOfFrame;
            if (m_IdentMarker is { Owner.Active: true } marker)
                UpdateMark(marker);
        }
    }

    void UpdateMark(UIUnitIdentScript marker)
    {
        var isLocked = m_LockedByWeapon?.m_LockedByWeapon == true || m_TrackedByProj?.IsTracked() == true;
        if (isLocked != m_IsLockedOn)
        {
            m_IsLockedOn = isLocked;
            if (isLocked)
                marker.OnLockedOn();
            else
                marker.OnLockLost();
        }

        if (stealth is not { Enabled: true } && CanvasHUDMain.PlayerCamera is { } camera)
            Place(marker, camera);
    }

    void Place(UIUnitIdentScript marker, Camera camera)
    {
        var screenPoint = camera.ToScreen(Sight.GetAirOrGroundPosition(Owner) + m_IdentMarkerOffset);
        var point = new Vector2(screenPoint.X, screenPoint.Y);
        var window = new Vector2(Screen.Width, Screen.Height);
        var position = point;
        m_OnScreen = point == Vector2.Clamp(point, new(ICON_SIZE), window - new Vector2(ICON_SIZE));
        if (m_OnScreen && CanvasHUDMain.Instance?.IsCovered(point) != true)
            marker.OnOnScreen(Owner);
        else
        {
            marker.OnOffScreen();
            position = Vector2.Clamp(position, new(UnitMark.Margin), window - new Vector2(UnitMark.Margin));
            position = CanvasHUDMain.Instance?.GetUncoveredPoint(position) ?? position;
        }

        marker.StandAt(position, point - position);
        marker.m_UnitInIdentZone = MissionManagerScript.TransformWithinLevelConstraint(Owner);   // whether the player can look there
        var wasOnScreen = m_isOnScreen;
        if (m_OnScreen == wasOnScreen || m_unitType == UnitType.None)
            return;   // nothing new to report

        m_isOnScreen = m_OnScreen;
        RaiseVisibility(m_OnScreen);
    }

    void RaiseVisibility(bool isInView)
    {
        if (isInView)
            MessageManagerScript.OnGameUnitVisible(m_unitType, Owner);
        else
            MessageManagerScript.OnGameUnitOffScreen(m_unitType, Owner);
    }

    /// <summary>Checks whether a house or a hill hides the unit. Marks of units out of view are always shown.</summary>
    void CheckVisible()
    {
        CheckEmitters();
        if (m_IdentMarker is not { } marker || CanvasHUDMain.PlayerCamera is not { } camera)
            return;

        var from = Sight.GetAirOrGroundPosition(Owner) + m_IdentMarkerOffset / 2;
        var toCamera = camera.Position - from;
        var isVisible = !m_OnScreen || (Vector3.Dot(camera.Owner.Forward, Vector3.Normalize(toCamera)) < MaxFacingDot
            && !Physics.Raycast(from, toCamera, toCamera.Length(), m_LOSMask));
        if (isVisible == m_Visible)
            return;

        m_Visible = isVisible;
        marker.m_AlphaLOS = isVisible ? 1 : 0;
    }
}
