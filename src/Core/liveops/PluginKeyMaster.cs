namespace Kestrova;

/// What the whole program knows of its build and of what is under way in the shop and with the player's accounts.
public sealed class PluginKeyMaster
{
    static readonly PerGame<PluginKeyMaster> instance = new();

    public static PluginKeyMaster Instance => instance.Value;

    public string CurrentGameVersion = Build.Version;

    /// Cleared while the game has no network.
    public bool OnlineMode = true;

    /// The build of another store, which lacks some services.
    public bool ISAMAZONBUILD;

    /// After a login in the options, the progress is still to be saved. Nothing uses this.
    public bool SaveGameOptionsScreen;

    /// The player has yet to choose between the progress of this device and that of their account. Nothing uses this.
    public bool OpenSyncOrLoad;

    public bool PurchasingProduct;

    /// A purchase from a mission is under way, or has come to nothing. Nothing uses these.
    public bool InGamePurchase, InGamePurchaseCancelled;

    /// Keys of analytics services; empty where there is none.
    public string FlurryAppKey => Settings.Text("analyticsAppKey");
    public string HalvernHVAGameID => Settings.Text("analyticsGameId");
}
