namespace Kestrova;

/// <summary>Does what lessons ask for, once it has read them.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Metres by which the automatic player swings the aim to each side while it learns to aim.</summary>
    const float SwingDistance = 12;

    const float SwingsPerSecond = 1.4f;

    /// <summary>Seconds for which the automatic player holds a button of the camera.</summary>
    const float HoldTime = 0.4f;

    Key pressedKey;

    /// <summary>True while the screen shows nothing but the aim, and no lesson has said yet what to do.</summary>
    static bool WaitsForLesson => CanvasHUDMain.Instance is { IsLimitedToFiring: true } && InGameFtueManager.self is { IsInGameFtueRunning: false };

    void Learn()
    {
        textShownSeconds += Time.SecondsPerFrame;
        if (textShownSeconds < ReadingTime)
        {
            input.ReleaseAll();
            return;
        }

        switch (InGameFtueManager.self?.Step)
        {
            case eINGAME_STATE.First_DragToAim when Drone is { m_CameraRef: { } camera } drone:
                var side = MathF.Sign(MathF.Sin(textShownSeconds * SwingsPerSecond * MathF.Tau));
                input.Aim(drone.m_DesiredCameraTargetPos, briefing.WatchedPoint + camera.Left * SwingDistance * side, camera);
                break;
            case eINGAME_STATE.Camera_Controller:
                Press("Camera/Right", Key.D);
                break;
            case eINGAME_STATE.Diamond_Navigation:
                Press("Go there", Key.Tab);
                break;
        }
    }

    /// <summary>Presses the control with the mouse, or else its key.</summary>
    void Press(string control, Key key)
    {
        if (pressedKey != Key.None || (device == InputDevices.Mouse && !Game.Current.HasControl(control)))
            return;

        pressedKey = device == InputDevices.Mouse ? Key.MouseLeft : key;
        if (device == InputDevices.Mouse)
            AutoPlayerInput.Point(Game.Current.FindControl(control));

        Game.Current.Input.Post(InputEvent.Press(pressedKey));
        After(HoldTime, ReleaseKey);
    }

    void ReleaseKey()
    {
        Game.Current.Input.Post(InputEvent.Release(pressedKey));
        pressedKey = Key.None;
        textShownSeconds = 0;
    }
}
