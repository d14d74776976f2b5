/*
 * Turns a table of names and opening actions into one scene per dialog. Each scene loads the
 * catalogue and texts, shows the sample home page as a backdrop and adds an Opener, which runs the
 * action when it starts. Dialogs that need invented data first go through ShowUpdate, ShowMessage
 * or ShowProgress.
 */
namespace Kestrova.World;

/// <summary>The dialogs that the whole game uses, each on a page of its own: "dialogs/question".</summary>
[InitializedAtStart]
static class DialogsPage
{
    static readonly (string Name, Action Open)[] dialogs =
    [
        ("note", () => D_Panel_SimpleOk.Open("Label_NotConnectedTitle", "Label_NotConnectedBody", backKeyAnswers: true)),
        ("rewards", () => D_Panel_SimpleOkInfo.Open(["Bomb kit", "Repair kit"])),
        ("question", () => D_Panel_SimpleYesNo.Open("Label_ClearPrefs", "Label_ConfirmClear", () => { }, yesLabel: "Label_Delete",
            isDangerous: true)),
        ("wait", PopupSpawner.ShowPleaseWait),
        ("prompt", () => PopupSpawner.ShowLoadingPopup("Label_PleaseWait")),
        ("update", ShowUpdate),
        ("agreement", () => RUDID_PanelManager.ActivatePopUp("EulaScreen_UGUI")),
        ("terms", () => EulaPopUp_UGUI.Open("Label_Term", "Label_EulaTermsInfo")),
        ("message", ShowMessage),
        ("progress", ShowProgress),
        ("sign-in", AccountPopup.SignInAgain),
        ("account", AccountPopup.Connect),
        ("account-invitation", () => RUDID_PanelManager.ActivatePopUp(AccountInvitation.Name)),
        ("account-reward", () => RUDID_PanelManager.ActivatePopUp(AccountReward.Name)),
        ("end", () => RUDID_PanelManager.GoToState("FadeToBlackScreen")),
    ];

    static readonly Scene[] pages = [.. dialogs.Select(dialog => new Scene($"Gallery/dialogs/{dialog.Name}", () =>
    {
        LessonPages.LoadCatalogueAndTexts();
        HomePage.Show();
        new SceneObject("Dialog").Add<Opener>(o => o.Open = dialog.Open);
    }))];

    /// <summary>Opens a dialog once everything else stands.</summary>
    sealed class Opener : Component
    {
        /// <summary>
        /// Must be set in the callback of Add, as the pages do, because OnStarted calls it without
        /// a check.
        /// </summary>
        public Action Open = null!;

        protected override void OnStarted() => Open();
    }

    /// <summary>
    /// Feeds the manager a made-up version answer directly, so the dialog appears without one being
    /// requested.
    /// </summary>
    static void ShowUpdate() => new ForceUpdateManager().CallBackGameUpdateRecieved(
        new() { IsVersionChanged = true, CurrentBuildVersion = "1.4.2", NewVersion = "1.5.0" });

    static void ShowMessage()
    {
        // The content has to be set first, because the activation below passes nothing but the
        // popup's name.
        D_Panel_SimpleOk_ImboxReward.SetPopUpInformation("Thank you for flying",
            "The bridge at Lomna holds, thanks to 40 000 pilots.", null, useBackInput: true, new()
            {
                _InboxItemtype = InboxItemType.REWARD, _type = ContentItemType.CurrencyStandard, _quantity = 12500,
                URL = "https://news.example", UrlText = "Read how it went",
            });
        RUDID_PanelManager.ActivatePopUp("SimpleOkInboxRewardPopup_UGUI");
    }

    /// <summary>
    /// Compares two invented states of progress. It changes the shared playerData in place, so
    /// whatever reads it later in the same run sees these values.
    /// </summary>
    static void ShowProgress()
    {
        HVGameVariable.Instance.Init(false);
        PersistentDataManager.LoadPlayerData("", "");
        var localData = PersistentDataManager.playerData!;
        localData.lastSavedTime = ServerTime.RealTime - 600;
        localData.versionToken = "1 before";
        // Saved earlier than the local data, 90 000 before now against 600, so the two sides
        // differ in age as well as in content.
        var remoteData = new PlayerData { lastSavedTime = ServerTime.RealTime - 90_000, experiencePoints = 400 };
        // Comes before the currency is touched, since the line below needs its entries to exist.
        remoteData.InitSubObjects();
        remoteData.currency[0].Add(5560);
        ProgressComparison.Open(new(new("", ""), "", "", remoteData));
        Game.Current.Input.Post(InputEvent.Press(Key.Left));   // chooses a side, so that the page shows what would be lost
    }
}
