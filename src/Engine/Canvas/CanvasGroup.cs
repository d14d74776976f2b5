namespace Engine;

/// <summary>Fades everything below its object, or keeps it from being used.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>Off: controls below are seen but do nothing.</summary>
    public bool Usable = true;

    /// <summary>Off: the pointer reaches through to what lies behind.</summary>
    public bool ReceivesPointer = true;
}
