namespace Kestrova;

/// <summary>Nothing in the game uses this. Does its work at chosen moments of its life.</summary>
public abstract class FlaggedComponent : LifecycleComponent
{
    public LoopEvent loopEvent;

    protected abstract void Work(LoopEvent moment);

    protected sealed override void Act(LoopEvent moment)
    {
        if ((loopEvent & moment) != 0)
            Work(moment);
    }
}
