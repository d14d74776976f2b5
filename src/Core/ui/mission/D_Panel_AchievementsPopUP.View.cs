namespace Kestrova;

[Templates]
partial class D_Panel_AchievementsPopUP
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "AchievementsPopup_UGUI", o =>
    {
        var it = o.Add<D_Panel_AchievementsPopUP>();
        var panel = o.Popup("Label_Achievements");
        var reached = PersistentDataManager.GetCompletedAchievements().Count;
        var all = StaticDataFinder.GetAllAchievements().Count;
        panel.Fact("trophy", $"{reached} / {all}", Look.Amber, Font.PanelTitle, Look.Text);
        var answers = panel.Answers();
        answers.Button("Label_Close", key: Key.Escape).Clicked += it.OnClose;
        answers.Button("Label_Share", "friends", ButtonKind.Main, Key.Enter).Grow().Clicked += it.OnFaceBookClick;
    });
}
