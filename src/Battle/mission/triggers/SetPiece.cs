namespace Kestrova;

/// Something worth seeing, once it has been called, waits here until the player looks, but not for long. Its mark pulses
/// meanwhile.
public sealed class SetPiece : ActionTrigger
{
    const float Patience = 6;

    /// In the middle of the picture, not at its edge.
    const float Middle = 0.7f;

    /// Metres, and pulses a second.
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
