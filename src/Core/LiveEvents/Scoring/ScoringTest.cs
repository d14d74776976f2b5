namespace ScoringSystem;

/// <summary>Nothing in the game uses this. Tells the log how a live event's text changes the shipped rules.</summary>
public sealed class ScoringTest : Component
{
    /// <summary>A mode and two rules, in the text form of <see cref="ScoreConfig"/>.</summary>
    const string Changes = "1*10,34.2;1;1|1,5.2;2;3|";

    protected override void OnStarted()
    {
        if (ScoringDataManager.Instance.GetConfig(GameMode.LEMode)?.Clone() is not { } rules)
            return;

        Game.Current.Log.Note($"{rules}");
        rules.FromString(Changes);
        Game.Current.Log.Note($"{rules}");
    }
}
