namespace Kestrova;

[Templates]
partial class D_Panel_RankUP
{
    /// Of both pages, so that the button stays under the pointer.
    const float PageHeight = 340;

    SceneObject LevelUpTrans = null!, RewardContainer = null!;
    Button m_ConfirmButton = null!;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<D_Panel_RankUP>();
        var (panel, level, name) = (o.Popup(""), $"{it.currentRank?.levelAsInt}", it.currentRank?.displayName ?? "");

        it.LevelUpTrans = panel.Column(12, Align.Centre, Align.Centre).Height(PageHeight);
        it.LevelUpTrans.Text("Label_Levelup_msg", Font.PanelTitle, Look.Amber);
        it.LevelUpTrans.Rank(level, 200);
        it.LevelUpTrans.Text(name, Font.Number);

        it.RewardContainer = panel.Column(12).Named("Reward").Height(PageHeight).Hidden();
        var rank = it.RewardContainer.Row(24).Grow();
        rank.Rank(level, 120);
        var words = rank.Column(0);
        words.Text("Label_Levelup_msg", Font.Label, Look.Amber);
        words.Text(name, Font.Title);
        it.RewardContainer.Text("Label_Rewards", Font.Label, Look.Text2);
        it.RewardContainer.RewardList().OnPopulateRewardFormResult(it.Rewards);

        it.m_ConfirmButton = panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Named("Skip").Grow();
        it.m_ConfirmButton.Clicked = it.ShowReward;
    });

    /// Whoever can't wait sees it earlier.
    void ShowReward()
    {
        CancelCall(nameof(ShowReward));
        (LevelUpTrans.Active, RewardContainer.Active) = (false, true);
        Motion.Fade(RewardContainer);
        (m_ConfirmButton.Named("Ok").Label, m_ConfirmButton.Clicked) = ("Label_Take", () => ExitPanel("1"));
    }
}
