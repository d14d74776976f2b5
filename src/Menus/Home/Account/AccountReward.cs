using System.Collections.Immutable;

namespace Kestrova;

/// <summary>What the first connection to a Zuvez account brings, once for each save and each account.</summary>
[InitializedAtStart]
public sealed class AccountReward : PopUpBase
{
    public const string Name = "FacebookFirstLoginPopup_UGUI";

    public static readonly ImmutableArray<RewardItem> Items =
    [
        new CurrencyRewardItem { _type = ContentItemType.CurrencyStandard, _currencyType = CurrencyType.Standard, _quantity = 500 },
        new CurrencyRewardItem { _type = ContentItemType.CurrencyPremium, _currencyType = CurrencyType.Premium, _quantity = 5 },
    ];

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<AccountReward>();
        var panel = o.Popup("Label_Account_Connected");
        panel.Paragraph("Label_Account_ConnectedDesc", Look.PrimaryText);
        panel.Rewards(Items);
        panel.Answers().Button("Label_Take", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => dialog.OnExit();
    });

    /// <summary>Rewards a player who has logged in for the first time. If the account has other progress, the player first chooses which to keep.</summary>
    public static void Welcome()
    {
        if (CloudSave.Instance?.Difference is { } difference)
        {
            if (difference.RemoteProgress != null && PersistentDataManager.GetPlayerExperiencePoints() == 0)
                ProgressChoice.KeepRemote(difference);   // a new player has won nothing here that could be kept
            else
                ProgressComparison.Open(difference);

            return;
        }

        var player = PersistentDataManager.playerData!;
        if (!AccountConnection.TryRememberAccount() || player.IsAccountRewardPaid)   // connected here before, or the save has its reward
        {
            D_Panel_SimpleOk.Open("Label_Account_Connected", "Label_Account_ConnectedDesc", backKeyAnswers: true);
            return;
        }

        using (PersistentDataManager.SaveTogether())
        {
            player.IsAccountRewardPaid = true;
            foreach (var item in Items)
                PersistentDataManager.AddRewardItemToPlayerInventory(item, "Account");
        }

        PersistentDataManager.ResendScores();
        RUDID_PanelManager.ActivatePopUp(Name);
        CanvasMenuMain.SaveGame();
    }
}
