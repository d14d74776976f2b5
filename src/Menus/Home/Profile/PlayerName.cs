namespace Kestrova;

/// <summary>The name that players give themselves.</summary>
public static class PlayerName
{
    public static bool IsChosen => PersistentDataManager.GetCustomDisplayName() is not (null or "" or PlayerData.DefaultPlayerName);

    /// <summary>Sets the name for the first time. Players need one before they meet others.</summary>
    public static void Choose(string name)
    {
        PersistentDataManager.playerData!.ISUserDisplayNameCreated = true;
        Change(name);
    }

    /// <summary>Other players see the new name from now on, or from the next login if the services don't answer.</summary>
    public static void Change(string name)
    {
        var player = PersistentDataManager.playerData!;
        var old = player.userDisplayName;
        player.userDisplayName = name;
        MessageManagerScript.OnRefreshPlayerNameEvent();
        PersistentDataManager.SavePlayerData();
        HV_AsyncMultiplayer.Instance?.UpdateProfile(new Dictionary<string, string> { ["name"] = name }, "name");
        if (name == old)
            return;

        Rudid4HVA.ChangeDisplayName(eventName: "Display_Name_Create");
        CanvasMenuMain.SaveGame();   // on the server, too
    }
}
