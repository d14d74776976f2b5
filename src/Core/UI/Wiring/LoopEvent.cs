namespace Kestrova;

/// <summary>Nothing in the game uses this. Moments in the life of a component.</summary>
[Flags]
public enum LoopEvent
{
    Created = 1, Enabled = 2, FirstFrame = 4, PhysicsStep = 8,

    /// <summary>Every frame, before <see cref="AfterFrame"/>. <see cref="ComponentTrigger"/> calls nothing then.</summary>
    EachFrame = 16,

    AfterFrame = 32, Disabled = 64, Destroyed = 128,
}
