namespace Kestrova;

/// <summary>The effects on the camera's picture: the thermal sight, shaking, and static when the drone is hit.</summary>
public sealed partial class PlayerRudidControllerScript
{
    const float StaticTime = 0.3f;
    const float HitShake = 2.5f;
    const float HitStaticStrength = 0.3f;
    const float LostStaticStrength = 0.45f;

    /// <summary>The picture of the thermal sight.</summary>
    public PictureProfile FlirProfile = new(IsThermal: true, PictureEffects.ScanLines);

    /// <summary>The picture of the plain sight.</summary>
    public PictureProfile NonFlirProfile = new(IsThermal: false, PictureEffects.None);

    public bool m_FlirActive;
    public GameSoundScript? m_StaticSound;

    Vector3 m_DefaultCamPos;
    /// <summary>How hard the view shakes: the metres by which it moves at most along each axis. Fades to 0.</summary>
    Vector3 m_CamShakeOffset;

    /// <summary>How far the shaking has moved the view in this frame, in metres.</summary>
    Vector3 m_CurrentCamShake;
    float m_CamShakeDampRate;
    bool isBlurred;

    void ListenToView()
    {
        Listen(MessageManagerScript.PlayerToggleFLIREventList, OnPlayerToggleFLIR);
        Listen(MessageManagerScript.CameraBlurEventList, OnCameraBlur);
        Listen(MessageManagerScript.CameraShakeEventList, OnCameraShake);
        Listen(MessageManagerScript.StaticRendererEventList, isOn => SetStatic(isOn ? LostStaticStrength : 0));
        Listen(MessageManagerScript.OnPVPChangeIngameScreen, OnPVPChangeIngameScreen);
    }

    /// <summary>Adds the effects that the player has chosen to both sights.</summary>
    void PrepareView()
    {
        var chosen = (PersistentDataManager.isAmbientOcclusuionON ? PictureEffects.StrongOcclusion : 0)
            | (PersistentDataManager.isBloomON ? PictureEffects.Bloom : 0)
            | (PersistentDataManager.isCromaticAberrationON ? PictureEffects.ChromaticAberration : 0);
        FlirProfile = FlirProfile with { Effects = FlirProfile.Effects | chosen };
        NonFlirProfile = NonFlirProfile with { Effects = NonFlirProfile.Effects | chosen };
        ShowProfile();
    }

    void ShowProfile()
    {
        if (m_Camera is not { } camera)
            return;

        var profile = m_FlirActive ? FlirProfile : NonFlirProfile;
        camera.Thermal = profile.IsThermal;
        camera.Effects = profile.Effects | (isBlurred ? PictureEffects.Blur : 0);
    }

    /// <summary>Switches the thermal sight off, for something that is to be seen by its own light.</summary>
    public static void LeaveThermalView()
    {
        if (Instance is { m_FlirActive: true })
            MessageManagerScript.PlayerToggleFLIREvent();
    }

    void OnPlayerToggleFLIR()
    {
        m_FlirActive = !m_FlirActive;
        RaiseThermal();
        ShowProfile();
    }

    void RaiseThermal()
    {
        if (m_FlirActive)
            MessageManagerScript.PlayerFLIROnEvent();
        else
            MessageManagerScript.PlayerFLIROffEvent();
    }

    void OnCameraBlur(bool blur)
    {
        isBlurred = blur;
        ShowProfile();
    }

    void OnCameraShake(float strength) =>
        m_CamShakeOffset = Vector3.Max(m_CamShakeOffset, new(strength, strength, m_CamShakeOffset.Z));

    public void OnWeaponFireEffects()
    {
        if (m_CurrentRudidWeapon is { } weapon)
            m_CamShakeOffset = Vector3.Max(m_CamShakeOffset, weapon.m_CameraShakeOffset);
    }

    /// <summary>Shakes the view. Zoomed in, the same distance fills more of the picture, so the camera moves less.</summary>
    void Shake(Camera camera)
    {
        if (Time.Scale == 0)
            return;

        var share = m_CurrentRudidWeapon is { } weapon ? camera.FieldOfView / weapon.m_CameraFov : 1;
        m_CurrentCamShake = m_CamShakeOffset * share * (2 * Game.Current.Random.NextSingle() - 1);
        var cameraObject = camera.Owner;
        cameraObject.LocalPosition = m_DefaultCamPos + cameraObject.Up * m_CurrentCamShake.Y + cameraObject.Left * m_CurrentCamShake.X;
        var shakeStrength = m_CamShakeOffset.Length();
        if (shakeStrength > 0)
            m_CamShakeOffset *= MathF.Max(0, 1 - m_CamShakeDampRate * Time.Delta / shakeStrength);
    }

    void ShowStatic()
    {
        StopTask(nameof(StaticCameraEffect));
        StartTask(StaticCameraEffect());
    }

    Steps StaticCameraEffect()
    {
        SetStatic(HitStaticStrength);
        m_StaticSound?.PlaySound();
        m_CamShakeOffset = new(HitShake);
        for (var secondsLeft = StaticTime; secondsLeft > 0; secondsLeft -= IsMatch ? Time.RealDelta : Time.Delta)   // matches run in real time
        {
            yield return NextFrame;
            SetStatic(HitStaticStrength * MathF.Max(0, secondsLeft) / StaticTime);
        }

        SetStatic(RudidHealth > 0 ? 0 : LostStaticStrength);
    }

    void SetStatic(float strength)
    {
        if (m_Camera != null)
            m_Camera.Disturbance = strength;
    }

    /// <summary>Clears the picture, as the drone is back.</summary>
    void OnPVPChangeIngameScreen()
    {
        if (IsMatch && RudidHealth > 0)
            SetStatic(0);
    }
}
