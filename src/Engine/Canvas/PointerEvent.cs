namespace Engine;

public enum PointerEventKind : byte { Enter, Leave, Press, Release, Click, DragStart, Drag, DragEnd, Wheel }

/// <summary>What the pointer did on a canvas object. Places and distances are window pixels.</summary>
public readonly record struct PointerEvent(PointerEventKind Kind, Vector2 At, Vector2 Move = default, float Wheel = 0);
