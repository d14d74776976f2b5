namespace Kestrova.World;

/// <summary>The hangar's camera. It also turns the exhibit, which is seen a little from the side, never head-on.</summary>
sealed class HangarCamera : Component
{
    /// <summary>Seconds from home into the hangar.</summary>
    const float WalkTime = 0.5f;

    /// <summary>Seconds in which the exhibit turns there and back.</summary>
    const float SwayPeriod = 16;

    /// <summary>Degrees that the exhibit turns to each side.</summary>
    const float SwayAngle = 11;

    /// <summary>Narrower windows get a wider field of view, as their panels move closer together.</summary>
    const float UsualAspectRatio = 16 / 9f;

    /// <summary>Facing is the exhibit's yaw.</summary>
    readonly record struct CameraView(Vector3 From, Vector3 At, float FieldOfView, float Facing)
    {
        public CameraView Mirrored => new(From with { X = -From.X }, At with { X = -At.X }, FieldOfView, -Facing);

        public CameraView Towards(CameraView other, float share) => new(Vector3.Lerp(From, other.From, share),
            Vector3.Lerp(At, other.At, share), float.Lerp(FieldOfView, other.FieldOfView, share),
            float.Lerp(Facing, other.Facing, share));
    }

    static readonly CameraView atHome = new(new(4.4f, 2.7f, 12.4f), new(-0.35f, 1.25f, 0.1f), 36, -11);
    static readonly CameraView atHomeOfLargeDrone = new(new(5.6f, 3.6f, 15.6f), new(-0.4f, 1.3f, 0.1f), 40, -12);

    /// <summary>Shows the whole drone between the hangar's panels. The words above the drone aren't in front of the bright door.</summary>
    static readonly CameraView atDrones = new(new(16.2f, 7.6f, 9.4f), new(0.55f, 1.9f, -0.95f), 47.5f, -12);

    static readonly CameraView atPrizes = new(new(7, 0.7f, 11), new(-2.9f, -0.55f, 0), 48.5f, -14);
    static readonly CameraView atWeapons = new(new(0, Exhibits.WeaponHeight + 2, 8), new(0, Exhibits.WeaponHeight, 0), 22, 56);

    public Camera Camera = null!;
    public SceneObject Room = null!;
    public SceneObject WeaponBackdrop = null!;

    /// <summary>0 at home, 1 in the hangar.</summary>
    float progress;

    CameraView home = atHome;

    static bool IsInHangar => Q_StateManager.activeScreen?.Name is CanvasMenuHanger.Name or CanvasEnhancementScreen.Name;

    static bool IsShowingPrizes => PVP_MultiplayerData.GetCurrentScreenType is eScreen.Rewards or eScreen.WagerRewards;

    protected override void OnCreated()
    {
        Listen(RudidWeaponManager.OnSetUnitEvent, (type, name) =>   // another model is to be shown
        {
            if (type == ModelType.Zuvez)
                home = name == nameof(RudidType.DZ1) ? atHome : atHomeOfLargeDrone;

            Cut(toWeapon: type == ModelType.Weapon);
        });
        Listen(Q_StateManager.OnScreenChange, (_, _) => Cut(toWeapon: false));
        progress = IsInHangar ? 1 : 0;
        PlaceCamera();
    }

    protected override void OnFrame()
    {
        progress = Math.Clamp(progress + (IsInHangar ? 1 : -1) * Time.RealDelta / WalkTime, 0, 1);
        PlaceCamera();
    }

    void Cut(bool toWeapon)
    {
        if (toWeapon == WeaponBackdrop.Active)
            return;

        WeaponBackdrop.Active = toWeapon;
        Room.Active = !toWeapon;
        PlaceCamera();
        Camera.Owner.WarpTo(Camera.Position);   // marks the move as a jump, so that no frame shows the way between
    }

    CameraView GetView()
    {
        if (WeaponBackdrop.Active)
            return atWeapons;

        if (IsShowingPrizes)
            return atPrizes;

        return home.Towards(Game.Current.Canvases.IsMirrored ? atDrones.Mirrored : atDrones, Ease.InOut(progress));
    }

    void PlaceCamera()
    {
        var view = GetView();
        Owner.LocalPosition = view.From;
        Owner.LookAt(view.At);
        var wider = MathF.Max(1, UsualAspectRatio * Screen.Height / Math.Max(1, Screen.Width));
        Camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(view.FieldOfView / 2)) * wider));
        RudidWeaponManager.Instance?._Base.LocalRotation = Turn.Yaw(view.Facing + SwayAngle * MathF.Sin(Time.Now * MathF.Tau / SwayPeriod));
    }
}
