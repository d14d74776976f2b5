namespace Kestrova;

/// <summary>Does what lessons ask for, once it has read them.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>While the automatic player learns to aim, it swings the aim by `Swings` metres to each side, `Swing` times a second.</summary>
    const float Swings = 12, Swing = 1.4f;

    /// <summary>Seconds for which the automatic player holds a button of the camera.</summary>
    const float Holds = 0.4f;

    Key pressed;

    /// <summary>True while the screen shows nothing but the aim, and no lesson has said yet what to do.</summary>
    static bool WaitsForLesson => CanvasHUDMain.Instance is { IsBare: true } && InGameFtueManager.self is { IsInGameFtueRunning: false };

    void Learn()
    {
        readSince += Time.Frame;
        if (readSince < Reads)
        {
            hand.Rest();
            return;
        }

        switch (InGameFtueManager.self?.Step)
        {
            case eINGAME_STATE.First_DragToAim when Drone is { m_CameraRef: { } camera } drone:
                var side = MathF.Sign(MathF.Sin(readSince * Swing * MathF.Tau));
                hand.Aim(drone.m_DesiredCameraTargetPos, orders.Watched + camera.Right * Swings * side, camera);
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
        if (pressed != Key.None || (with == PlaysWith.Mouse && !Game.Current.HasControl(control)))
            return;

        pressed = with == PlaysWith.Mouse ? Key.MouseLeft : key;
        if (with == PlaysWith.Mouse)
            Hands.Point(Game.Current.FindControl(control));

        Game.Current.Input.Post(InputEvent.Press(pressed));
        After(Holds, nameof(LetGo));
    }

    void LetGo()
    {
        Game.Current.Input.Post(InputEvent.Release(pressed));
        pressed = Key.None;
        readSince = 0;
    }
}
