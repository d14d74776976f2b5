namespace Kestrova;

public static partial class PersistentDataManager
{
    const string SaveKey = "player_data_";

    /// The save before the present one, and the last one that couldn't be read.
    const string BeforeKey = "previous_" + SaveKey, DamagedKey = "damaged_" + SaveKey;

    public static string PlayerDataStorageId =>
        SaveKey + (currentPlayerId is { Length: > 0 } id ? id : BackendManager.GetLoggedInUserID());

    /// The player's save, else the one that was made without an account, else a new one.
    public static void LoadPlayerData(string userid, string name)
    {
        var loaded = ReadSave(userid);
        currentPlayerId = userid;   // first, or the next save would go to the player before
        if (loaded is null)
            CreateInitialPlayerData(userid, name, false);
        else
            Use(loaded);
        Player.Complete();
    }

    /// Takes over the server's copy, or makes a new save when the server has none. Doesn't save what it took over.
    /// A copy that can't be read changes nothing and gives false.
    public static bool ExternalLoadPlayerData(string userid, string name, string? xmlData)
    {
        PlayerData? loaded = null;
        if (!string.IsNullOrEmpty(xmlData) && (loaded = TryRead(xmlData)) is null)
            return false;
        if (userid.Length > 0)
            currentPlayerId = userid;
        if (loaded != null)
            Use(loaded);
        else if (userid.Length > 0)
            CreateInitialPlayerData(userid, name, true);
        playerData?.Complete();
        return true;
    }

    public static void CreateInitialPlayerData(string userid, string name, bool bSaveOnserver)
    {
        if (CheckAndCopyInitialPlayerDataFromBlankToNewUser(userid, name, bSaveOnserver))
        {
            Player.Complete();
            return;
        }
        Use(new(userid, name, "", ""));
        Player.InitSubObjects();
        SavePlayerData();
    }

    /// Hands the progress that was made without an account to the first account.
    public static bool CheckAndCopyInitialPlayerDataFromBlankToNewUser(string userid, string name, bool bSaveOnServer)
    {
        if (ReadSave("") is not { } anonymous)
            return false;
        (anonymous.pk, anonymous.name) = (userid, name);
        Use(anonymous);
        currentPlayerId = userid;
        SavePlayerData();
        if (bSaveOnServer)
            GameSync.SaveGameOnServer();
        if (userid.Length > 0)
            foreach (var key in new[] { SaveKey, BeforeKey })
                Prefs.Delete(key);
        return true;
    }

    static void Use(PlayerData loaded) => (state.Value.Loaded, state.Value.ProfileStats) = (loaded, null);

    /// A save that can't be read is set aside, and the one before it is loaded.
    static PlayerData? ReadSave(string userid)
    {
        if (Prefs.GetText(SaveKey + userid) is not { Length: > 0 } text)
            return null;
        if (TryRead(text) is { } whole)
            return whole;
        Prefs.Set(DamagedKey + userid, text);
        Prefs.Delete(SaveKey + userid);
        var before = TryRead(Prefs.GetText(BeforeKey + userid));
        D_Panel_SimpleOk.Open("Label_SaveDamaged", before != null ? "Label_SaveBeforeLoaded" : "Label_SaveStartedAnew");
        return before;
    }

    static PlayerData? TryRead(string text)
    {
        try
        {
            return DeserializeFromXML<PlayerData>(text);
        }
        catch (InvalidOperationException error)
        {
            Game.Current.Log.Error($"A save can't be read: {error.Message} {error.InnerException?.Message}");
            return null;
        }
    }

    /// Writes all progress. A killed program finds it at its next start.
    public static void SavePlayerData()
    {
        if (playerData is not { } player)
            return;
        player.ReAssignRudidLoadoutModeWise();
        var (id, text) = (PlayerDataStorageId, SerializeToXML(player));
        if (Prefs.GetText(id) is { Length: > 0 } before && before != text)
            Prefs.Set("previous_" + id, before);
        Prefs.Set(id, text);
    }

    public static string SerializeToXML<T>(T obj) => SaveText.Write(obj);

    /// Throws an InvalidOperationException for a text that is no save.
    public static T DeserializeFromXML<T>(string xml) => SaveText.Read<T>(xml);

    public static string? GetVersionToken() => playerData?.versionToken;

    public static void SetVersionToken(string? token)
    {
        if (token is null)
            return;
        Player.versionToken = token;
        SavePlayerData();
    }
}
