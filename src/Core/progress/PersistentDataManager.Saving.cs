namespace Kestrova;

public static partial class PersistentDataManager
{
    /// Seconds for a note that matters.
    const float TimeToRead = 8;

    /// Writes all progress. A killed program finds it at its next start. When that can't be, the player hears of it, and it's
    /// written as soon as it can.
    public static void SavePlayerData()
    {
        if (playerData is not { } player || state.Value.IsGivenUp)
            return;
        if (state.Value.SavesHeld > 0)
        {
            state.Value.IsSaveDue = true;
            return;
        }
        player.ReAssignRudidLoadoutModeWise();
        Prefs.Set(PlayerDataStorageId, SerializeToXML(player));
        if (!state.Value.IsUnsaved && Prefs.IsBehind)
            NativeOverlays.Instance.ShowToast("Label_NotSaved", TimeToRead);
        state.Value.IsUnsaved = Prefs.IsBehind;
    }

    /// using var _ = SaveTogether(): what changes until the block ends is saved as a whole. So a killed program never
    /// leaves a part of it, like a price that was paid for nothing.
    public static SavedTogether SaveTogether() => new();

    public readonly ref struct SavedTogether : IDisposable
    {
        public SavedTogether() => state.Value.SavesHeld++;

        public void Dispose()
        {
            if (--state.Value.SavesHeld > 0 || !state.Value.IsSaveDue)
                return;
            state.Value.IsSaveDue = false;
            SavePlayerData();
        }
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
