namespace Kestrova;

/// Brings the player's account and progress up.
public sealed class GlobalInitializer
{
    public event Action? OnInitComplete;

    /// The tasks of this stage run on the root. Without a server the progress on this device counts.
    public void Init(Component rootStage, ApplicationBuildSettings buildSettings)
    {
        PersistentDataManager.LoadPlayerData("", "");
        OnInitComplete?.Invoke();
    }
}
