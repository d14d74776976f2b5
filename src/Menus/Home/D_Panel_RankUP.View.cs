/*
 * Draws the rank popup from the dialog's own fields, which are set when the component is added, so
 * the rank and rewards shown are those found at opening; the button pays through ExitPanel.
 */
namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_RankUP
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<D_Panel_RankUP>();
        var panel = o.Popup("");
        var rank = panel.Column(12, Align.Centre);
        rank.Text("Label_Levelup_msg", Font.PanelTitle, Look.Amber);
        rank.Rank($"{dialog.currentRank?.levelAsInt}", 180);
        rank.Text(dialog.currentRank?.displayName ?? "", Font.Number);
        panel.RewardList().OnPopulateRewardFormResult(dialog.Rewards);
        panel.Answers().Button("Label_Take", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += () => dialog.ExitPanel();
    });
}
