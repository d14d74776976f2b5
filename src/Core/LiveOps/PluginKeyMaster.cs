namespace Kestrova;

/// <summary>Global state: the game's version, its network, and the purchases and logins in progress.</summary>
public sealed class PluginKeyMaster
{
    static readonly PerGame<PluginKeyMaster> instance = new();

    public static PluginKeyMaster Instance => instance.Value;

    public string CurrentGameVersion = Build.Version;

    /// <summary>False while the game has no network.</summary>
    public bool OnlineMode = true;

    /// <summary>The build of another store, which lacks some services.</summary>
    public bool ISAMAZONBUILD;

    /// <summary>After a login in the options, the progress is still to be saved. Nothing uses this.</summary>
    public bool SaveGameOptionsScreen;

    /// <summary>The player has yet to choose between the progress of this device and that of their account. Nothing uses this.</summary>
    public bool OpenSyncOrLoad;

    public bool PurchasingProduct;

    /// <summary>A purchase from a mission is under way. Nothing uses this.</summary>
    public bool InGamePurchase;

    /// <summary>A purchase from a mission has come to nothing. Nothing uses this.</summary>
    public bool InGamePurchaseCancelled;

    /// <summary>Keys of analytics services; empty where there is none.</summary>
    public string FlurryAppKey => Settings.Text("analyticsAppKey");
    public string HalvernHVAGameID => Settings.Text("analyticsGameId");
}
