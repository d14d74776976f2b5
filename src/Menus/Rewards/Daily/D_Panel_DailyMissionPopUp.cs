namespace Kestrova;

/// <summary>A notice about the mission of the day.</summary>
[InitializedAtStart]
public sealed class D_Panel_DailyMissionPopUp : NotePanel
{
    const string Name = "DailyMissionAvailable_UGUI";

    static readonly Popup<DialogOptions> popup = new(Name, (o, options) =>
    {
        var dialog = o.Add<D_Panel_DailyMissionPopUp>(p => p.options = options);
        var panel = o.Popup(options.Title);
        panel.Paragraph(options.Body, Look.PrimaryText);
        var answers = panel.Answers();
        if (options.NoLabel != "")
            answers.Button(options.NoLabel, key: Key.Escape).Clicked = () => dialog.ExitPanel();

        answers.Button(options.YesLabel, kind: ButtonKind.Main, key: Key.Enter).Named("Ok").Grow().Clicked = () => dialog.ExitPanel(YesAnswer);
    }, new() { YesLabel = "Label_Ok" });

    /// <summary>Sets what the next popup says. The body is shown as it is.</summary>
    public static void SetPopUpInformation(string title, string body, Action? okResponse, bool useBackInput = false, string buttonLabel = "Label_Ok") =>
        popup.Next = new() { Title = title, Body = body, Yes = okResponse, BackKeyAnswers = useBackInput, YesLabel = buttonLabel };

    /// <summary>Explains the player's first daily mission. False if there is none, or if this was explained before.</summary>
    public static bool TryExplain()
    {
        if (PersistentDataManager.playerData is not { IsExclainationDone: false } player
            || DailyMissionManager.Instance is not { IsOpen: true, Chosen: { } mission })
            return false;

        player.IsExclainationDone = true;
        PersistentDataManager.SavePlayerData();
        CanvasMenuMain.SaveGame();   // on the server
        popup.Open(new()
        {
            Title = "Label_Notice_Title", YesLabel = "Label_Fly", NoLabel = "Label_NotNow", Yes = CanvasMenuMain.PlayDailyMission,
            Body = LocalizationPlatform.FormatText("Label_DalilyMissionUnlock_Body", LocalizationPlatform.GetTranslatedText(mission.nameKey)),
        });
        return true;
    }
}
