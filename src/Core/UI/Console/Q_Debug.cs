namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows developers' messages on the screen.</summary>
public sealed class Q_Debug : Component
{
    static readonly PerGame<List<string>> notes = new();

    public static List<string> messages => notes.Value;

    protected override void OnCreated() =>
        Owner.Child("Notes", build: o => o.OverlayCanvas()).Box("Page").Right(0).Top(0).Size(600, 600)
            .Add<DebugPage>(page => page.Draw = () => messages.ForEach(page.Label));
}
