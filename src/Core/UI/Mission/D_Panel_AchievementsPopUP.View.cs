namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_AchievementsPopUP
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + "AchievementsPopup_UGUI", o =>
    {
        var popup = o.Add<D_Panel_AchievementsPopUP>();
        var panel = o.Popup("Label_Achievements");
        var completedCount = PersistentDataManager.GetCompletedAchievements().Count;
        var all = StaticDataFinder.GetAllAchievements().Count;
        panel.IconText("trophy", $"{completedCount} / {all}", Look.Amber, Font.PanelTitle, Look.PrimaryText);
        var answers = panel.Answers();
        answers.Button("Label_Close", key: Key.Escape).Clicked += popup.OnClose;
        answers.Button("Label_Share", "friends", ButtonKind.Main, Key.Enter).Grow().Clicked += popup.OnFaceBookClick;
    });
}
