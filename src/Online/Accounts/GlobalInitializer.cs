using System.Globalization;

namespace Kestrova;

/// <summary>Loads the player's progress when the game starts. This never waits for the services; they are asked in the background.</summary>
public sealed class GlobalInitializer
{
    public event Action? OnInitComplete;

    /// <summary>Loads the progress, and adds the components that run as long as the game to <paramref name="root"/>.</summary>
    public void Init(SceneObject root)
    {
        if (!Prefs.Has(PersistentDataManager.InstallTimeKey))
        {
            var now = ServerTime.InstallDataTime;
            Prefs.Set(PersistentDataManager.InstallTimeKey, now.ToString("F0", CultureInfo.InvariantCulture));
        }

        PluginKeyMaster.Instance.OnlineMode = Util.IsNetworkAvailable();
        var player = BackendManager.GetLoggedInUserID();
        PersistentDataManager.LoadPlayerData(player, name: player);
        if (FacebookManager.LoggedIn && !PersistentDataManager.PlayerConnectedToFacebook())
            FacebookManager.Logout();   // the player never said which progress to keep

        root.Add<ServiceClock>();
        root.Add<CloudSave>();
        GlobalAccessor.Self.db = new RudidBackend(new());
        OnInitComplete?.Invoke();
    }
}
