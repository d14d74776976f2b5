namespace Kestrova;

/// Brings the progress to the services before a mission. Then the player flies, whatever they say.
public sealed class PreMissionProccesses
{
    Action? finishedCallback;

    public void PregamePerparations(Action callback)
    {
        finishedCallback = callback;
        StartGameSave();
    }

    /// Something has come for him meanwhile.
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

    /// Once, however often it was saved.
    void OnGameSaveEnd()
    {
        var callback = finishedCallback;
        finishedCallback = null;
        callback?.Invoke();
    }
}
