namespace Kestrova;

public static partial class PersistentDataManager
{
    /// <summary>The preference with the save of a player without an account. For others, their id follows.</summary>
    const string SaveKey = "player_data_";

    /// <summary>Put before <see cref="SaveKey"/>, for the last copy that could be read.</summary>
    const string GoodPrefix = "good_";

    /// <summary>Put before <see cref="SaveKey"/>, for the last copy that couldn't be read.</summary>
    const string DamagedPrefix = "damaged_";

    public static string PlayerDataStorageId =>
        SaveKey + (currentPlayerId is { Length: > 0 } id ? id : BackendManager.GetLoggedInUserID());

    /// <summary>Loads the player's save, else the save that was made without an account, else a new one.</summary>
    public static void LoadPlayerData(string userid, string name)
    {
        var loaded = ReadSave(userid);
        currentPlayerId = userid;   // first, or the next save would go to the previous player
        if (loaded is null)
            CreateInitialPlayerData(userid, name, false);
        else
            SetProgress(loaded);

        LoadedPlayerData.AddMissingData();
    }

    /// <summary>
    /// Takes over the server's copy, or makes a new save when the server has none. Doesn't save what it took over.
    /// A copy that can't be read changes nothing and gives false.
    /// </summary>
    public static bool ExternalLoadPlayerData(string userid, string name, string? xmlData)
    {
        var loaded = string.IsNullOrEmpty(xmlData) ? null : TryRead(xmlData);
        if (loaded is null && !string.IsNullOrEmpty(xmlData))
            return false;

        if (userid.Length > 0)
            currentPlayerId = userid;

        if (loaded != null)
            SetProgress(loaded);
        else if (userid.Length > 0)
            CreateInitialPlayerData(userid, name, true);

        playerData?.AddMissingData();
        return true;
    }

    public static void CreateInitialPlayerData(string userid, string name, bool bSaveOnserver)
    {
        if (CheckAndCopyInitialPlayerDataFromBlankToNewUser(userid, name, bSaveOnserver))
        {
            LoadedPlayerData.AddMissingData();
            return;
        }

        SetProgress(new(userid, name, "", ""));
        LoadedPlayerData.InitSubObjects();
        SavePlayerData();
    }

    /// <summary>Hands the progress that was made without an account to the first account.</summary>
    public static bool CheckAndCopyInitialPlayerDataFromBlankToNewUser(string userid, string name, bool bSaveOnServer)
    {
        if (ReadSave("") is not { } anonymous)
            return false;

        anonymous.pk = userid;
        anonymous.name = name;
        SetProgress(anonymous);
        currentPlayerId = userid;
        SavePlayerData();
        if (bSaveOnServer)
            GameSync.SaveGameOnServer();

        if (userid.Length > 0)
        {
            Prefs.Delete(SaveKey);
            Prefs.Delete(GoodPrefix + SaveKey);
        }

        return true;
    }

    /// <summary>Assigns the loaded progress to the player who has logged in. The game goes on.</summary>
    public static void AssignToPlayer(string userid)
    {
        if (playerData is not { } player || state.Value.IsSavingStopped || (currentPlayerId == userid && player.pk == userid))
            return;

        player.pk = userid;
        ReplaceLocalSaves(userid, SerializeToXML(player));
    }

    /// <summary>Makes this the only save on this machine. The progress in memory stays as it is.</summary>
    public static void ReplaceLocalSaves(string userid, string save)
    {
        var key = SaveKey + userid;
        Prefs.Set(key, save);   // first, so that the current player always has a save
        currentPlayerId = userid;
        foreach (var other in Prefs.AllKeys)
            if (other != key && other != GoodPrefix + key && (other.StartsWith(SaveKey) || other.StartsWith(GoodPrefix + SaveKey)))
                Prefs.Delete(other);
    }

    /// <summary>Forgets the loaded progress. Nothing is saved until progress is loaded again.</summary>
    public static void Unload() => SetProgress(null);

    /// <summary>Keeps the progress readable until the game starts anew, but saves no more of it and announces no more achievements.</summary>
    public static void StopSaving()
    {
        state.Value.IsSavingStopped = true;
        achievementsToDisplay.Clear();
    }

    /// <summary>Whether progress is still saved.</summary>
    public static bool IsSavingEnabled => playerData != null && !state.Value.IsSavingStopped;

    static void SetProgress(PlayerData? loaded)
    {
        state.Value.Loaded = loaded;
        state.Value.ProfileStats = null;
        state.Value.IsSavingStopped = false;
    }

    /// <summary>A save that can't be read is set aside, and the last good one takes its place.</summary>
    static PlayerData? ReadSave(string userid)
    {
        var key = SaveKey + userid;
        if (Prefs.GetText(key) is not { Length: > 0 } text)
            return null;

        if (TryRead(text) is { } save)
        {
            Prefs.Set(GoodPrefix + key, text);
            return save;
        }

        var backupText = Prefs.GetText(GoodPrefix + key);
        var backup = backupText == "" ? null : TryRead(backupText);
        Prefs.Set(DamagedPrefix + key, text);
        Prefs.Set(key, backup is null ? "" : backupText);
        // A native dialog stays when the menu replaces this scene in a moment.
        AndroidUtil.ShowNativeDialog(backup is null ? "Label_SaveStartedAnew" : "Label_SaveBeforeLoaded", "Label_GOT_IT", "", "", _ => { });
        return backup;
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
}
