namespace Kestrova;

/// <summary>Nothing in the game uses this. For developers: tells the log whether a downloaded data file has arrived.</summary>
public sealed class CDNTest : Component
{
    protected override void OnEnabled() =>
        Game.Current.Log.Note(PluginsManager.GetFileData("RewardPreference.xml") ?? "Null");
}
