namespace Kestrova;

/// <summary>
/// Turns the mouse into touches and drags that steer the drone; Shift holds the view still meanwhile. What a control of a
/// canvas takes for itself never comes here. Every press touches and drags from its first frame on; a listener may end the
/// drag, and the touch goes on as a hold.
/// </summary>
public sealed class InputManagerScript : SingletonManager<InputManagerScript>
{
    const int FingerNumber = 0;

    /// <summary>Metres from the screens' camera within which things can be pressed.</summary>
    const float MaxPressDistance = 10;

    bool isTouching;
    bool isDragging;
    bool isSteady;

    /// <summary>Something in the world that is held like a button.</summary>
    SceneObject? Button { get => field.NullIfDestroyed(); set; }

    static Vector3 PointerPosition => new(Pointer.Position, 0);

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.InputDragWaitOverrideEventList, OnInputDragWaitOverride);   // ends or restarts the drag
        Listen(MessageManagerScript.UnPauseGameEventList, OnUnpauseGame);
    }

    protected override void OnFrame()
    {
        HoldView();
        if (Keys.WasJustPressed(Key.MouseLeft))
            Press();
        else if (Keys.IsHeld(Key.MouseLeft))
            Hold();
        else
            Release(PointerPosition);
    }

    /// <summary>Holds the view still while Shift is held. The start is sent in every frame, since each drag would move the view again.</summary>
    void HoldView()
    {
        if (Keys.WasJustPressed(Key.Shift))
            isSteady = true;

        if (!isSteady)
            return;

        isSteady = Keys.IsHeld(Key.Shift);
        MessageManagerScript.NamedEvent(isSteady ? "OnPlayerFireModeStart" : "OnPlayerFireModeEnd", "");
    }

    void Press()
    {
        Button = FindButton();
        if (Button != null)
            return;

        isTouching = true;
        MessageManagerScript.InputTouchEvent(FingerNumber, PointerPosition);
        if (isDragging)
            return;

        isDragging = true;
        MessageManagerScript.InputDragStartEvent(FingerNumber, PointerPosition);
    }

    /// <summary>Finds what the pointer is on among the things in the world that can be pressed.</summary>
    static SceneObject? FindButton()
    {
        if (Scene.FindByTag("UICamera")?.Get<Camera>() is not { } camera)
            return null;

        var (from, direction) = camera.ToRay(Pointer.Position);
        return Physics.Raycast(from, direction, out var hit, MaxPressDistance, Layers.Mask("UI")) ? hit.Object : null;
    }

    void Hold()
    {
        if (Button != null)
            Button.Send("OnPress");
        else if (isDragging)
            MessageManagerScript.InputDragEvent(FingerNumber, PointerPosition);
        else if (isTouching)
            MessageManagerScript.InputTouchHoldEvent(FingerNumber, PointerPosition);
    }

    void Release(Vector3 position)
    {
        Button?.Send("OnRelease", true);
        Button = null;
        EndDrag(position);
        if (!isTouching)
            return;

        isTouching = false;
        MessageManagerScript.InputTouchEndEvent(FingerNumber, position);
    }

    void EndDrag(Vector3 position)
    {
        if (!isDragging)
            return;

        isDragging = false;
        MessageManagerScript.InputDragEndEvent(FingerNumber, position);
    }

    void OnInputDragWaitOverride(bool cancelDrag)
    {
        if (cancelDrag)
            EndDrag(Vector3.Zero);
        else if (isDragging)
            MessageManagerScript.InputDragStartEvent(FingerNumber, PointerPosition);
    }

    /// <summary>Ends touches and drags that began before the pause.</summary>
    void OnUnpauseGame()
    {
        EndDrag(Vector3.Zero);
        if (isTouching)
            Release(Vector3.Zero);
    }
}
