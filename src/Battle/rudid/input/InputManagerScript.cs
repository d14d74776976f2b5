namespace Kestrova;

/// <summary>
/// Turns the mouse into touches and drags that steer the drone; Shift holds the view still meanwhile. What a control of a
/// canvas takes for itself never comes here. Every press touches and drags from its first frame on; a listener may end the
/// drag, and the touch goes on as a hold.
/// </summary>
public sealed class InputManagerScript : SingletonManager<InputManagerScript>
{
    const int Finger = 0;

    /// <summary>Metres from the screens' camera within which things can be pressed.</summary>
    const float Reach = 10;

    bool isTouching;
    bool isDragging;
    bool isSteady;

    /// <summary>Something in the world that is held like a button.</summary>
    SceneObject? Button { get => field.Live(); set; }

    static Vector3 At => new(Pointer.At, 0);

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.InputDragWaitOverrideEventList, OnInputDragWaitOverride);
        Listen(MessageManagerScript.UnPauseGameEventList, OnUnpauseGame);
    }

    protected override void OnFrame()
    {
        HoldView();
        if (Keys.Pressed(Key.MouseLeft))
            Press();
        else if (Keys.Held(Key.MouseLeft))
            Hold();
        else
            Release(At);
    }

    void HoldView()
    {
        if (isSteady |= Keys.Pressed(Key.Shift))
            MessageManagerScript.NamedEvent(Keys.Held(Key.Shift) ? "OnPlayerFireModeStart" : "OnPlayerFireModeEnd", "");

        isSteady &= Keys.Held(Key.Shift);
    }

    void Press()
    {
        Button = Scene.FindByTag("UICamera")?.Get<Camera>()?.ToRay(Pointer.At) is var (from, direction)
            && Physics.Ray(from, direction, out var hit, Reach, Layers.Mask("UI")) ? hit.Object : null;
        if (Button != null)
            return;

        isTouching = true;
        MessageManagerScript.InputTouchEvent(Finger, At);
        if (isDragging)
            return;

        isDragging = true;
        MessageManagerScript.InputDragStartEvent(Finger, At);
    }

    void Hold()
    {
        if (Button != null)
            Button.Send("OnPress");
        else if (isDragging)
            MessageManagerScript.InputDragEvent(Finger, At);
        else if (isTouching)
            MessageManagerScript.InputTouchHoldEvent(Finger, At);
    }

    void Release(Vector3 at)
    {
        Button?.Send("OnRelease", true);
        Button = null;
        EndDrag(at);
        if (!isTouching)
            return;

        isTouching = false;
        MessageManagerScript.InputTouchEndEvent(Finger, at);
    }

    void EndDrag(Vector3 at)
    {
        if (!isDragging)
            return;

        isDragging = false;
        MessageManagerScript.InputDragEndEvent(Finger, at);
    }

    void OnInputDragWaitOverride(bool cancelDrag)
    {
        if (cancelDrag)
            EndDrag(Vector3.Zero);
        else if (isDragging)
            MessageManagerScript.InputDragStartEvent(Finger, At);
    }

    /// <summary>Ends touches and drags that began before the pause.</summary>
    void OnUnpauseGame()
    {
        EndDrag(Vector3.Zero);
        if (isTouching)
            Release(Vector3.Zero);
    }
}
