namespace Kestrova.Tests;

public sealed class ReviveQuestionTests : IDisposable
{
    readonly NewPlayer player = new();
    string answer = "";

    public void Dispose() => player.Dispose();

    void Ask(GameMode mode)
    {
        PersistentDataManager.gameMode = mode;
        D_Panel_ConfirmPurchaseYesNo.SetPurchaseToConfirm("Label_Revive", "Label_ReviveDesc", 5, CurrencyType.Premium,
            () => answer += "yes", () => answer += "no", _ => answer += "video ad", true);
        RUDID_PanelManager.ActivatePopUp("PaymentPopup_UGUI");
        player.Game.Step();
    }

    [Fact]
    public void A_player_who_has_paid_can_not_refuse_any_more()
    {
        Time.Scale = 0;   // the mission stands still during the question
        Ask(GameMode.ChallengMode);
        player.Game.Press(Key.Enter);
        player.Game.Press(Key.Escape);
        Assert.Equal("", answer);
        D_Panel_SimpleOk.Open("Label_SaveDamaged", "Label_SaveDamaged");   // hides the question for a moment
        player.Game.Run(0.5f);
        player.Game.Press(Key.Enter);
        player.Game.Run(2);
        Assert.Equal("yes", answer);
        Assert.Null(Scene.Find(o => o.Name == "PaymentPopup_UGUI"));
    }

    [Fact]
    public void Nobody_leaves_a_match_by_mistake()
    {
        Ask(GameMode.PVPMode);
        player.Game.Press(Key.Escape);
        player.Game.Click("Label_GiveUp");
        player.Game.Click("Label_Continue");
        player.Game.Click("Label_GiveUp");
        Assert.Equal("", answer);
        player.Game.Click("Label_Leave");
        Assert.Equal("no", answer);
    }
}
