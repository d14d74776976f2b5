namespace Kestrova;

/// <summary>Holds back something worth seeing until the player looks, but not for long. A mark pulses there meanwhile.</summary>
public sealed class SetPiece : ActionTrigger
{
    const float Patience = 6;

    /// <summary>Share of the picture, around its middle, in which the player must see the place.</summary>
    const float Middle = 0.7f;

    /// <summary>Metres across the mark, the share by which it grows, and pulses a second.</summary>
    const float Size = 14, Grows = 0.25f, Pulse = 1.2f;

    SceneObject? mark;
    bool isCalled;
    float waits;

    [Message] void OnCalled()
    {
        isCalled = true;
        mark = Resources.Template("Marks/Zone")?.New(parent: Owner, before: ring => ring.LocalScale = new(Size));
    }

    protected override void OnFrame()
    {
        if (!isCalled)
            return;

        mark?.LocalScale = new(Size * (1 + Grows * MathF.Sin(waits * Pulse * MathF.Tau)));
        if ((waits += Time.Delta) < Patience && CanvasHUDMain.Eye?.Holds(Position, Middle) != true)
            return;

        On = false;
        mark?.Destroy();
        Act();
    }
}
