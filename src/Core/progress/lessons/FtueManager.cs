namespace Kestrova;

/// Leads a new player through the menu.
public sealed class FtueManager : Component
{
    static readonly Lone<FtueManager> lone = new();

    /// A lesson runs.
    public bool ISFtueActive;

    public static FtueManager? self => lone.It;

    protected override void OnCreated() => lone.It = this;

    /// Takes the lesson up again where the save says.
    public void OnInitializedState() { }
}
