namespace Kestrova;

public static partial class MessageManagerScript
{
    public static readonly Signal<float> InputPinchEventList = new();
    public static void InputPinchEvent(float amount) => InputPinchEventList.Raise(amount);

    public static readonly Signal<int, Vector3> InputDragWaitStartEventList = new();
    public static void InputDragWaitStartEvent(int fingerId, Vector3 at) =>
        InputDragWaitStartEventList.Raise(fingerId, at);

    public static readonly Signal<int, Vector3> InputDragWaitEndEventList = new();
    public static void InputDragWaitEndEvent(int fingerId, Vector3 at) => InputDragWaitEndEventList.Raise(fingerId, at);

    public static readonly Signal<bool> InputDragWaitOverrideEventList = new();
    public static void InputDragWaitOverrideEvent(bool cancel) => InputDragWaitOverrideEventList.Raise(cancel);

    public static readonly Signal<int, Vector3> InputDragStartEventList = new();
    public static void InputDragStartEvent(int fingerId, Vector3 at) => InputDragStartEventList.Raise(fingerId, at);

    public static readonly Signal<int, Vector3> InputDragEventList = new();
    public static void InputDragEvent(int fingerId, Vector3 at) => InputDragEventList.Raise(fingerId, at);

    public static readonly Signal<int, Vector3> InputDragEndEventList = new();
    public static void InputDragEndEvent(int fingerId, Vector3 at) => InputDragEndEventList.Raise(fingerId, at);

    public static readonly Signal<int, Vector3> InputTouchEventList = new();
    public static void InputTouchEvent(int fingerId, Vector3 at) => InputTouchEventList.Raise(fingerId, at);

    public static readonly Signal<int, Vector3> InputTouchHoldEventList = new();
    public static void InputTouchHoldEvent(int fingerId, Vector3 at) => InputTouchHoldEventList.Raise(fingerId, at);

    public static readonly Signal<int, Vector3> InputTouchEndEventList = new();
    public static void InputTouchEndEvent(int fingerId, Vector3 at) => InputTouchEndEventList.Raise(fingerId, at);

    public static readonly Signal<int, Vector3> InputDoubleTapEventList = new();
    public static void InputDoubleTapEvent(int fingerId, Vector3 at) => InputDoubleTapEventList.Raise(fingerId, at);
}
