namespace Kestrova;

[Templates]
partial class D_Panel_RankUP
{
    SceneObject RewardContainer = null!;
    Button skip = null!;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<D_Panel_RankUP>();
        var panel = o.Popup("");
        var rank = panel.Column(10, Align.Centre);
        rank.Text("Label_Levelup_msg", Font.Label, Look.Text2);
        rank.Rank($"{it.currentRank?.levelAsInt}", 150);
        rank.Text(it.currentRank?.displayName ?? "", Font.Title);

        it.RewardContainer = panel.Column(24).Named("Reward").Hidden();
        it.RewardContainer.RewardList().OnPopulateRewardFormRankUp(it.currentRank?.rankRewards);
        it.RewardContainer.Answers().Button("Label_Take", kind: ButtonKind.Main, key: Key.Enter).Named("Ok").Grow().Clicked =
            () => it.ExitPanel("1");

        it.skip = o.Tile("Skip", ButtonKind.Bare).Fill();
        (it.skip.Key, it.skip.Clicked) = (Key.Enter, it.ShowReward);
    });

    /// Whoever can't wait sees it earlier.
    void ShowReward()
    {
        CancelCall(nameof(ShowReward));
        (skip.Owner.Active, RewardContainer.Active) = (false, true);
        Motion.Fade(RewardContainer);
    }
}
