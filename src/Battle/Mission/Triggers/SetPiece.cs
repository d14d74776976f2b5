namespace Kestrova;

/// <summary>Holds back something worth seeing until the player looks, but not for long. A mark pulses there meanwhile.</summary>
public sealed class SetPiece : ActionTrigger
{
    const float MaxWait = 6;

    /// <summary>Share of the picture, around its middle, in which the player must see the place.</summary>
    const float ViewShare = 0.7f;

    /// <summary>Metres across the mark.</summary>
    const float MarkSize = 14;

    /// <summary>The share by which the mark grows.</summary>
    const float PulseGrowth = 0.25f;

    const float PulsesPerSecond = 1.2f;

    SceneObject? mark;
    bool isCalled;
    float waitedSeconds;

    /// <summary>The mission's trigger has gone off: marks the place, and begins to wait for the player's look.</summary>
    [Message] void OnCalled()
    {
        isCalled = true;
        mark = Resources.Template("Marks/Zone")?.New(parent: Owner, configure: ring => ring.LocalScale = new(MarkSize));
    }

    protected override void OnFrame()
    {
        if (!isCalled)
            return;

        mark?.LocalScale = new(MarkSize * (1 + PulseGrowth * MathF.Sin(waitedSeconds * PulsesPerSecond * MathF.Tau)));
        waitedSeconds += Time.Delta;
        if (waitedSeconds < MaxWait && CanvasHUDMain.PlayerCamera?.Contains(Position, ViewShare) != true)
            return;

        On = false;
        mark?.Destroy();
        Act();
    }
}
