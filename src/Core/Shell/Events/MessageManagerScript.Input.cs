namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<float> InputPinchEventList = new();
    public static void InputPinchEvent(float amount) => InputPinchEventList.Raise(amount);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<int, Vector3> InputDragWaitStartEventList = new();
    public static void InputDragWaitStartEvent(int fingerId, Vector3 position) =>
        InputDragWaitStartEventList.Raise(fingerId, position);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<int, Vector3> InputDragWaitEndEventList = new();
    public static void InputDragWaitEndEvent(int fingerId, Vector3 position) => InputDragWaitEndEventList.Raise(fingerId, position);

    /// <summary>Raised to end the drag at once; with false, to start it again where the pointer is.</summary>
    public static readonly Signal<bool> InputDragWaitOverrideEventList = new();
    public static void InputDragWaitOverrideEvent(bool cancel) => InputDragWaitOverrideEventList.Raise(cancel);

    public static readonly Signal<int, Vector3> InputDragStartEventList = new();
    public static void InputDragStartEvent(int fingerId, Vector3 position) => InputDragStartEventList.Raise(fingerId, position);

    public static readonly Signal<int, Vector3> InputDragEventList = new();
    public static void InputDragEvent(int fingerId, Vector3 position) => InputDragEventList.Raise(fingerId, position);

    /// <summary>Raised when the player ends a drag. Nothing listens.</summary>
    public static readonly Signal<int, Vector3> InputDragEndEventList = new();
    public static void InputDragEndEvent(int fingerId, Vector3 position) => InputDragEndEventList.Raise(fingerId, position);

    public static readonly Signal<int, Vector3> InputTouchEventList = new();
    public static void InputTouchEvent(int fingerId, Vector3 position) => InputTouchEventList.Raise(fingerId, position);

    /// <summary>Raised in each frame while the mouse button is held down and no drag is under way. Each press begins as a drag.</summary>
    public static readonly Signal<int, Vector3> InputTouchHoldEventList = new();
    public static void InputTouchHoldEvent(int fingerId, Vector3 position) => InputTouchHoldEventList.Raise(fingerId, position);

    public static readonly Signal<int, Vector3> InputTouchEndEventList = new();
    public static void InputTouchEndEvent(int fingerId, Vector3 position) => InputTouchEndEventList.Raise(fingerId, position);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<int, Vector3> InputDoubleTapEventList = new();
    public static void InputDoubleTapEvent(int fingerId, Vector3 position) => InputDoubleTapEventList.Raise(fingerId, position);
}
