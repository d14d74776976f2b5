using System.Globalization;

namespace Kestrova;

/// Brings the player's progress up. It is there at once: the services are never waited for, and hear of it when they answer.
public sealed class GlobalInitializer
{
    public event Action? OnInitComplete;

    /// What goes on for as long as the game runs does so on the root.
    public void Init(SceneObject root)
    {
        if (!Prefs.Has(PersistentDataManager.InstalledAt))
            Prefs.Set(PersistentDataManager.InstalledAt, ServerTime.InstallDataTime.ToString("F0", CultureInfo.InvariantCulture));
        PluginKeyMaster.Instance.OnlineMode = Util.IsNetworkAvailable();
        var player = BackendManager.GetLoggedInUserID();
        PersistentDataManager.LoadPlayerData(player, player);
        if (FacebookManager.LoggedIn && !PersistentDataManager.PlayerConnectedToFacebook())
            FacebookManager.Logout();   // he never said which progress he wants
        root.Add<ServiceClock>();
        root.Add<CloudSave>();
        GlobalAccessor.Self.db = new RudidBackend(new());
        OnInitComplete?.Invoke();
    }
}
