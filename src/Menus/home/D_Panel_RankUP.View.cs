namespace Kestrova;

[Templates]
partial class D_Panel_RankUP
{
    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<D_Panel_RankUP>();
        var panel = o.Popup("");
        var rank = panel.Column(12, Align.Centre);
        rank.Text("Label_Levelup_msg", Font.PanelTitle, Look.Amber);
        rank.Rank($"{it.currentRank?.levelAsInt}", 180);
        rank.Text(it.currentRank?.displayName ?? "", Font.Number);
        panel.RewardList().OnPopulateRewardFormResult(it.Rewards);
        panel.Answers().Button("Label_Take", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += () => it.ExitPanel();
    });
}
