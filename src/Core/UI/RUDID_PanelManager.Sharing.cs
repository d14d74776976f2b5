namespace Kestrova;

/// <summary>What needs the network: posts to friends, and forgetting the player's progress.</summary>
public static partial class RUDID_PanelManager
{
    static string Translate(string key) => LocalizationPlatform.GetTranslatedText(key);
    static string PostTitle => LocalizationPlatform.GetTranslatedText("WallPost_Title", "Zuvez: Kestrova");

    static string MissionName =>
        PersistentDataManager.GetCurrentMissionStaticData() is { } mission ? Translate(mission.nameKey) : "";

    /// <summary>Calls <paramref name="OnSuccess"/> if the machine has a network, else tells the player that it has none.</summary>
    public static void CheckPing(Action OnSuccess)
    {
        if (Util.IsNetworkAvailable())
            OnSuccess();
        else
            D_Panel_SimpleOk.Open("Label_NotConnectedTitle", "Label_NotConnectedBody");
    }

    /// <summary>Deletes all progress, after asking the player. Needs a network if the services keep a copy.</summary>
    static void ClearPrefs()
    {
        if (ClearUserDataFromServer.IsNeeded)
            CheckPing(MessageManagerScript.BeginReset);
        else
            MessageManagerScript.BeginReset();
    }

    static void FaceBookPost(string[] parameters) => CheckPing(() => ExecutePostToFB(parameters));

    static void ExecutePostToFB(string[] parameters)
    {
        var rank = Translate(PersistentDataManager.GetCurrentRankData()?.displayName ?? "");
        var player = PersistentDataManager.GetDisplayedName() ?? "";
        switch (parameters.FirstOrDefault())
        {
            case "MissionPost":
                Post(LocalizationPlatform.FormatText("WallPost_ScoreTitle", LocalizationPlatform.ToUpper(MissionName)),
                    LocalizationPlatform.FormatText("WallPost_ScoreDesc", rank, player, "0", MissionName));   // the text has no {2}
                break;
            case "AchievementsPost":
                Post(Translate("WallPost_AchievementsTitle"), LocalizationPlatform.FormatText("WallPost_AchievementsDesc",
                    rank, player, $"{PersistentDataManager.GetCompletedAchievements().Count}"));
                break;
        }
    }

    static void Post(string caption, string body) =>
        HV_SocialShareManager._ShareTextToAll($"{caption}\n{body}\n{HVGameVariable.Instance.GameURL}".Trim(), PostTitle);

    /// <summary>Shares a picture of the screen, with a sentence about the mission.</summary>
    static void PostToFB()
    {
        var mission = LocalizationPlatform.ToUpper(MissionName);
        var sentence = LocalizationPlatform.FormatText("StoryMode_shareFormat", "", mission, PostTitle);   // the text has no {0}
        HV_SocialShareManager.CaptureScreenShot((sentence + HVGameVariable.Instance.GameURL).Trim(), PostTitle);
        Rudid_Analytics_Adapter.TrackShareBtnClick("Share_button_click", Q_StateManager.self?.ActiveScreen?.Owner.Name ?? "");
    }
}
