namespace Kestrova;

/// <summary>Nothing in the game uses this. Leaves out what weak devices can do without.</summary>
public sealed class DeviceOptimizer : Component
{
    public enum OptimizeLevel { Low, Medium, High }

    const int BatchSize = 60;
    const int MinProcessors = 3;

    public SceneObject[] itemsToDisable = [];

    public static bool ShouldOptimize(OptimizeLevel level) =>
        level != OptimizeLevel.Low && Environment.ProcessorCount < MinProcessors;

    protected override void OnStarted()
    {
        if (ShouldOptimize(OptimizeLevel.High))
            StartTask(Disable());
    }

    Steps Disable()
    {
        foreach (var items in itemsToDisable.Chunk(BatchSize))
        {
            Array.ForEach(items, item => item.Active = false);
            yield return EndOfFrame;
        }
    }
}
