namespace Kestrova;

/// <summary>The shot that decides the mission is watched from behind, all the way down.</summary>
public sealed partial class PlayerRudidControllerScript
{
    public static readonly Signal<SceneObject> ActivateKillCameraEvent = new();

    /// <summary>False when the shot was stopped on its way.</summary>
    public static readonly Signal<bool> DeactivateKillCameraEvent = new();

    public static void ActivateKillCamera(SceneObject projectile) => ActivateKillCameraEvent.Raise(projectile);
    public static void DeactivateKillCamera(bool hasHit) => DeactivateKillCameraEvent.Raise(hasHit);

    public FollowCamera? FollowCam { get => field.NullIfDestroyed(); set; }

    bool wasFlirEnabled;

    void ListenToKillCamera()
    {
        Listen(ActivateKillCameraEvent, EnableKillCamera);
        Listen(DeactivateKillCameraEvent, DisableKillCamera);
    }

    void EnableKillCamera(SceneObject projectile)
    {
        unitsInArea?.RaiseLastUnitEvent();   // tells the shot whether it wins: units may have lost health since the last event, or the weapon is another one
        if (unitsInArea?.HasFinalKill() != true || FollowCam is not { IsActive: false } camera)
            return;

        wasFlirEnabled = m_FlirActive;
        if (wasFlirEnabled)
            MessageManagerScript.PlayerToggleFLIREvent();

        camera.Enable(projectile);
        SetDamageRingVisible(false);
    }

    void DisableKillCamera(bool hasHit)
    {
        if (FollowCam is not { IsActive: true } camera)
            return;

        if (wasFlirEnabled)
            MessageManagerScript.PlayerToggleFLIREvent();

        if (hasHit)
            unitsInArea?.KillAll();

        camera.Disable();
        SetDamageRingVisible(true);
    }

    void SetDamageRingVisible(bool isVisible)
    {
        if (unitsInArea?.rend is { } ring)
            ring.Active = isVisible;
    }
}
