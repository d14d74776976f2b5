namespace Kestrova;

/// <summary>Nothing in the game uses this. Brings the progress to the services before a mission. The mission begins whatever they answer.</summary>
public sealed class PreMissionProccesses
{
    Action? finishedCallback;

    public void PregamePerparations(Action callback)
    {
        finishedCallback = callback;
        StartGameSave();
    }

    /// <summary>Adds a gift that has just arrived, and saves.</summary>
    public void OnGiftClaimed(PlayerGiftData gift)
    {
        PersistentDataManager.AddNewGift(gift);
        StartGameSave();
    }

    void StartGameSave()
    {
        if (PluginKeyMaster.Instance.OnlineMode && GameSync.SaveRequested.HasHandlers)
            GameSync.SaveGameOnServer(OnGameSaveEnd, OnGameSaveEnd);
        else
            OnGameSaveEnd();
    }

    /// <summary>Calls back once, however often the progress was saved.</summary>
    void OnGameSaveEnd()
    {
        var callback = finishedCallback;
        finishedCallback = null;
        callback?.Invoke();
    }
}
