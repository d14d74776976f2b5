namespace Kestrova;

/// <summary>Nothing in the game uses this. Takes its object away on weak devices.</summary>
public sealed class SingleOptimizer : Component
{
    public DeviceOptimizer.OptimizeLevel optimizeLevel = DeviceOptimizer.OptimizeLevel.High;

    protected override void OnCreated()
    {
        if (DeviceOptimizer.ShouldOptimize(optimizeLevel))
            Owner.Active = false;
    }
}
