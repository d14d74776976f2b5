/*
 * Lays out the pause popup: mission and goals on top, then challenges, switches and answers. The
 * builder adds the CanvasPopupPause component first, because the buttons call its methods.
 * Mission, goals, challenges and mute settings are read while the popup is built.
 */
namespace Kestrova;

[InitializedAtStart]
partial class CanvasPopupPause
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<CanvasPopupPause>();
        var mission = PersistentDataManager.GetCurrentMissionStaticData();
        var panel = o.Popup(mission?.nameKey ?? "Label_NotAvailable");
        panel.IconText("pause", "Label_Pause").Owner.Parent!.IgnoreLayout().Right(40).Top(50);
        var goals = HudGoal.GetMissionGoals();
        if (mission != null && !PersistentDataManager.IsMatch)
        {
            panel.IconText(Utility.GetSpriteType(mission.type), D_Panel_IngameMissionInfo.GetLocationText(mission));
            // Skips the mission's text when a goal already says the same, or it would stand there
            // twice.
            if (!goals.Exists(goal => goal.TextOrKey == mission.InfoKey))
                panel.Paragraph(mission.InfoKey, Look.PrimaryText);
        }

        var column = panel.Column(14).Named("Goals");
        column.Goals(goals);
        // The HUD's notices hold how each condition stood at the start, which is needed to tell a
        // failed challenge from an open one. Without a HUD the list is empty.
        foreach (var challenge in CanvasHUDMain.Instance?.canvasNotif.Challenges ?? [])
            column.Box("Challenge").Add<CanvasPopupPauseChallengeObject>()
                .EnableChallenge(challenge.WasMetAtStart, challenge.ConditionsMetAtStart, challenge.Analyst);   // shows how far it is

        if (PersistentDataManager.IsMatch)
            panel.Paragraph("Label_LeaveMatch");

        panel.Hairline();
        var switches = panel.Row(64).Even().Named("Switches");
        // The settings store "muted", the switch shows "on", hence the negation. The handlers
        // ignore the switch's value and flip the setting, so both must start in step.
        AddSwitch(switches, "sound", "Label_Sounds", !MyAudioSettings.muteSFX, OnButton_SFXToggle);
        AddSwitch(switches, "music", "Label_Music", !MyAudioSettings.muteMusic, OnButton_MusicToggle);

        var answers = panel.Answers();
        if (CanQuit)
            answers.Button("Label_QuitMission", "exit").Clicked += dialog.OnButton_Quit;

        if (CanSignIn)
            answers.Button("Label_Account_Have").Clicked += () => RUDID_PanelManager.ActivatePopUp(RUDID_PanelManager.HaveAccountPopupName);

        answers.Button("Label_Resume", kind: ButtonKind.Main, key: Key.Escape).Grow().Clicked += dialog.Resume;
    });

    static void AddSwitch(SceneObject row, string icon, string name, bool isOn, Action<bool> onChanged)
    {
        var line = row.Row(14).Named(name);
        line.Icon(icon, 28);
        line.Text(name, Font.Label).Grow();
        line.Toggle(name, isOn).Changed = onChanged;
    }
}
