namespace Kestrova;

/// <summary>Nothing in the game uses this. Calls <see cref="Act"/> at each moment of its life, such as its creation or a frame.</summary>
public abstract class LifecycleComponent : Component
{
    protected abstract void Act(LoopEvent moment);

    protected override void OnCreated() => Act(LoopEvent.Created);
    protected override void OnEnabled() => Act(LoopEvent.Enabled);
    protected override void OnStarted() => Act(LoopEvent.FirstFrame);
    protected override void OnPhysicsStep() => Act(LoopEvent.PhysicsStep);
    protected override void OnFrame() => Act(LoopEvent.EachFrame);
    protected override void OnAfterFrame() => Act(LoopEvent.AfterFrame);
    protected override void OnDisabled() => Act(LoopEvent.Disabled);
    protected override void OnDestroyed() => Act(LoopEvent.Destroyed);
}
