namespace Kestrova;

public static partial class PersistentDataManager
{
    /// <summary>Seconds that the warning about a failed save stays.</summary>
    const float WarningDuration = 8;

    /// <summary>
    /// Writes all progress. Even after a killed program, the next start finds it. If writing fails, the player is told, and the progress is
    /// written as soon as possible.
    /// </summary>
    public static void SavePlayerData()
    {
        if (playerData is not { } player || state.Value.IsSavingStopped)
            return;

        if (state.Value.SaveBatchDepth > 0)
        {
            state.Value.IsSaveDue = true;
            return;
        }

        player.ReAssignRudidLoadoutModeWise();   // adds empty weapon slots to drones that have none
        Prefs.Set(PlayerDataStorageId, SerializeToXML(player));
        if (!state.Value.HasWriteFailed && Prefs.HasUnsavedChanges)
            NativeOverlays.Instance.ShowToast("Label_NotSaved", WarningDuration);

        state.Value.HasWriteFailed = Prefs.HasUnsavedChanges;
    }

    /// <summary>
    /// using var _ = SaveTogether(): what changes until the block ends is saved as a whole. So a killed program never
    /// leaves a part of it, like a price that was paid for nothing.
    /// </summary>
    public static SaveBatch SaveTogether() => new();

    public readonly ref struct SaveBatch : IDisposable
    {
        public SaveBatch() => state.Value.SaveBatchDepth++;

        public void Dispose()
        {
            state.Value.SaveBatchDepth--;
            if (state.Value.SaveBatchDepth > 0 || !state.Value.IsSaveDue)
                return;

            state.Value.IsSaveDue = false;
            SavePlayerData();
        }
    }

    public static string SerializeToXML<T>(T obj) => SaveText.Write(obj);

    /// <summary>Throws an InvalidOperationException for a text that is no save.</summary>
    public static T DeserializeFromXML<T>(string xml) => SaveText.Read<T>(xml);

    public static string? GetVersionToken() => playerData?.versionToken;

    public static void SetVersionToken(string? token)
    {
        if (token is null)
            return;

        LoadedPlayerData.versionToken = token;
        SavePlayerData();
    }
}
