namespace Kestrova;

/// The name that the player gave himself.
static class PlayerName
{
    public static bool IsChosen => PersistentDataManager.GetCustomDisplayName() is not (null or "" or PlayerData.NewPlayer);

    /// For those who need one before they meet others.
    public static void Choose(string name)
    {
        PersistentDataManager.playerData!.ISUserDisplayNameCreated = true;
        Change(name);
    }

    /// The services learn it with the rest of his progress.
    public static void Change(string name)
    {
        var player = PersistentDataManager.playerData!;
        var old = player.userDisplayName;
        player.userDisplayName = name;
        MessageManagerScript.OnRefreshPlayerNameEvent();
        PersistentDataManager.SavePlayerData();
        if (name == old)
            return;
        Rudid4HVA.ChangeDisplayName("Display_Name_Create");
        CanvasMenuMain.SaveGame();
    }
}
