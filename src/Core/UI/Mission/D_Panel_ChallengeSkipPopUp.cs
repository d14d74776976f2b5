namespace Kestrova;

/// <summary>Nothing in the game uses this. Offers to pay for a challenge instead of meeting it. The message hub carries the answer.</summary>
[InitializedAtStart]
public sealed class D_Panel_ChallengeSkipPopUp : Q_Panel
{
    static readonly Popup<AchievementStaticData> popup = new("ChallengeSkipPopup_UGUI", (o, challenge) =>
    {
        var dialog = o.Add<D_Panel_ChallengeSkipPopUp>(p => p.challenge = challenge);
        var panel = o.Popup("Label_SkipChallenge");
        var cost = challenge.PurchaseSkipCost?.GetCurrency(0);
        var icon = cost is null ? "" : Utility.GetCurrencySprite(cost.CType);
        if (cost != null)
            panel.IconAmount(icon, Utility.FormatAmount(PersistentDataManager.GetCurrencyOwned($"{cost.CType}")), Font.PanelTitle).Named("Owned");

        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked += () => dialog.ExitPanel();
        var skip = answers.Button("Label_Skip", kind: ButtonKind.Main, key: Key.Enter).Grow();
        skip.IconAndAmount = cost is null ? null : (icon, Utility.FormatAmount(cost.getValue));
        skip.Clicked += dialog.ConfirmSkipChallenge;
    });

    AchievementStaticData challenge = null!;

    /// <summary>Sets the challenge of the next popup.</summary>
    public static void SetChallengeData(AchievementStaticData? challangeData)
    {
        if (challangeData != null)
            popup.Next = challangeData;
    }

    public void ConfirmSkipChallenge() => Close(MessageManagerScript.ConfirmSkip);
    public override void ExitPanel(params string[] parameters) => Close(MessageManagerScript.CancelSkip);

    void Close(Action<AchievementStaticData> answer)
    {
        OnClose();
        answer(challenge);
    }
}
