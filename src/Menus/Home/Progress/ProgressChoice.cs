using System.Text.Json;

namespace Kestrova;

/// <summary>
/// Keeps the progress that the player has chosen. The decision is saved as a whole before anything changes, so that a game that is killed meanwhile
/// completes it at its next start.
/// </summary>
public static class ProgressChoice
{
    public const string Key = "progress_choice";

    sealed record Decision(string Player, string Session, string Save, bool IsFromElsewhere);

    public static void KeepLocal(ProgressDifference difference) =>
        SettleEvents(difference, (done, onFailed) => CloudSave.Instance!.CarryOverEvents(difference.Login, done, onFailed), () =>
        {
            Decide(difference, PersistentDataManager.playerData!, difference.RemoteProgress, isFromElsewhere: false);
            CloudSave.Instance?.RestartSync();
            MessageManagerScript.OnRefreshPlayerNameEvent();
        });

    /// <summary>Replaces the progress here by the account's. The game restarts with it.</summary>
    public static void KeepRemote(ProgressDifference difference) => SettleEvents(difference, UnpaidPrizes.Collect, () =>
    {
        Decide(difference, difference.RemoteProgress!, PersistentDataManager.playerData, isFromElsewhere: true);
        D_Panel_SimpleOk.Open("Label_SyncSuccessful", "Label_SyncSuccessfulDesc", ResetAndDestroy.Instance.LoadAndDestroy, backKeyAnswers: true);   // restarts the game
    });

    /// <summary>Calls <paramref name="goOn"/>. If the login is another player's, first settles what events owe the present player.</summary>
    static void SettleEvents(ProgressDifference difference, Action<Action, Action> settle, Action goOn)
    {
        if (difference.Login.UserId == PersistentDataManager.currentPlayerId)
            goOn();
        else
            PopupSpawner.WaitFor("Label_PleaseWait", settle, goOn,
                failed: () => D_Panel_SimpleOk.Open("Label_RequireNetTitle", "Label_RequireNetDesc", ChooseAgain, backKeyAnswers: true),
                cancelled: ChooseAgain);

        void ChooseAgain() => ProgressComparison.Open(difference);
    }

    static void Decide(ProgressDifference difference, PlayerData chosen, PlayerData? other, bool isFromElsewhere)
    {
        var login = difference.Login;
        if (other != null)
            chosen.MergePrizes(other);

        chosen.pk = login.UserId;
        chosen.versionToken = difference.Token;   // makes the chosen progress the successor of the services' progress
        if (difference.Account != "")
        {
            chosen.facebookId = difference.Account;
            chosen.facebookName = FacebookManager.Account?.Name ?? chosen.facebookName;
            chosen.DBFBConnected = true;
        }

        Prefs.Set(Key, JsonSerializer.Serialize(
            new Decision(login.UserId, InstallationId.Encrypt(login.Key), PersistentDataManager.SerializeToXML(chosen), isFromElsewhere)));
        ApplyStoredDecision();
    }

    /// <summary>Carries out the stored decision, if there is one.</summary>
    public static void ApplyStoredDecision()
    {
        if (Prefs.GetText(Key) is not { Length: > 0 } text || JsonSerializer.Deserialize<Decision>(text) is not { } decision)
            return;

        if (decision.IsFromElsewhere)
        {
            ResetAndDestroy.Instance.ClearDeviceDataBeforeLoad(decision.Player, bWithFBLogout: false);
            Prefs.Set(PersistentDataManager.PendingRankUpKey, 1);   // a rank may have been reached there and not celebrated yet
        }
        else if (decision.Player != PersistentDataManager.currentPlayerId)
        {
            EventManager.MoveUnconfirmedPoints(PersistentDataManager.currentPlayerId, decision.Player);
            HV_AsyncController.LogOut(bWithFBLogout: false);   // the login still belongs to the previous player
        }

        PersistentDataManager.ReplaceLocalSaves(decision.Player, decision.Save);
        Login.Current = InstallationId.Decrypt(decision.Session) is { } key ? new(decision.Player, key) : null;
        Prefs.Delete(Key);
    }
}
