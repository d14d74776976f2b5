namespace Kestrova;

/// Nothing in the game uses this. Brings the progress to the services before a mission. The mission begins whatever they answer.
public sealed class PreMissionProccesses
{
    Action? finishedCallback;

    public void PregamePerparations(Action callback)
    {
        finishedCallback = callback;
        StartGameSave();
    }

    /// Adds a gift that has just arrived, and saves.
    public void OnGiftClaimed(PlayerGiftData gift)
    {
        PersistentDataManager.AddNewGift(gift);
        StartGameSave();
    }

    void StartGameSave()
    {
        if (PluginKeyMaster.Instance.OnlineMode && GameSync.Wanted.IsHeard)
            GameSync.SaveGameOnServer(OnGameSaveEnd, OnGameSaveEnd);
        else
            OnGameSaveEnd();
    }

    /// Calls back once, however often the progress was saved.
    void OnGameSaveEnd()
    {
        var callback = finishedCallback;
        finishedCallback = null;
        callback?.Invoke();
    }
}
