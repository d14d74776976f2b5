namespace Kestrova;

/// <summary>The way from a mission back to the menu.</summary>
static class MissionLeave
{
    /// <summary>Goes to the menu, and saves on the way. Without a server the game goes on all the same.</summary>
    public static void Quit()
    {
        var isMatch = PersistentDataManager.IsMatch;
        Prefs.Set(Q_StateManager.NextScreenKey, isMatch ? PVP_ChallengesManager.Self.MultiplayerData.ScreenAfterFlight : "CanvasMenuHanger");
        if (PluginKeyMaster.Instance.OnlineMode)
            GameSync.SaveGameOnServer(() => Game.Current.Log.Note("The progress is saved on the server."),
                () => Game.Current.Log.Warn("The progress could not be saved on the server."));

        Scene.Load("loading");
    }
}
