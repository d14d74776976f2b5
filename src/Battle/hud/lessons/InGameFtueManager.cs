namespace Kestrova;

/// Teaches the player during his first missions.
public sealed class InGameFtueManager : Component
{
    static readonly Lone<InGameFtueManager> lone = new();

    public static InGameFtueManager? self => lone.It;

    protected override void OnCreated() => lone.It = this;

    /// Seconds of dragging that complete the first lesson.
    public float FtueDragTime = 1;

    public void EnableFtueContainer(bool show) { }
    public void AfterMissionComplete() { }
}
