namespace Kestrova;

/// <summary>The screen on which players type a code that they were given. They get the bundle that it stands for.</summary>
[InitializedAtStart]
public sealed class D_Panel_PreRegistrationScreen : Q_Panel
{
    public const string Name = "PreRegistrationScreen_UGUI";

    const int MinCodeLength = 3;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<D_Panel_PreRegistrationScreen>();
        var panel = o.Popup("Label_Code");
        screen.m_inputField = panel.Input("Code", "Label_CodeHint");
        screen.m_inputField.Changed = _ => screen.Refresh();
        screen.m_inputField.Submitted = _ => screen.OnCreate();   // redeems the code
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = screen.OnClose;
        screen.CreateBtn = answers.Button("Label_Redeem", kind: ButtonKind.Main, key: Key.Enter).Grow();
        screen.CreateBtn.Clicked = screen.OnCreate;
        screen.Refresh();
    });

    InputField m_inputField = null!;
    Button CreateBtn = null!;

    static PlayerData Progress => PersistentDataManager.playerData!;
    static string[] UnconfirmedUses => Progress.UnconfirmedCode.Split(';', StringSplitOptions.RemoveEmptyEntries);

    protected override void OnStarted()
    {
        Game.Current.Canvases.Focus(m_inputField);
        ConfirmUsedCodes();
    }

    /// <summary>Confirms to the service which codes were used. An unconfirmed use counts there for an hour only.</summary>
    public static void ConfirmUsedCodes()
    {
        foreach (var useId in UnconfirmedUses)
            Confirm(useId);
    }

    void Refresh() => CreateBtn.Usable = m_inputField.Value.Length >= MinCodeLength;

    void TypeAnew()
    {
        m_inputField.Value = "";
        Refresh();
    }

    /// <summary>Redeems the typed code.</summary>
    void OnCreate()
    {
        if (!CreateBtn.Usable)
            return;

        if (!Utility.CheckInternetConnectionWithOutHittingURL())
        {
            D_Panel_SimpleYesNo.Open("Label_NotConnectedTitle", "Label_NotConnectedBody", OnCreate, OnClose, "Label_StoreRetry", "Label_Close");
            return;
        }

        PopupSpawner.ActiveLoadingOverLay();
        var enteredCode = m_inputField.Value;
        HVQRCodeManager.CheckCodeWithServer(enteredCode, null, response => OnServerResponse(response, enteredCode.Trim().ToUpperInvariant()));
    }

    void OnServerResponse(HVQRCodeManager.ServerResponse? response, string code)
    {
        PopupSpawner.DeactiveLoadingOverLay();
        if (IsGone)
            return;

        if (ProblemOf(response, code) is { } problem)
        {
            D_Panel_SimpleOk.Open("Key_ServerFail", problem, TypeAnew, backKeyAnswers: true);
            return;
        }

        OnClose();
        Give(BundleOf(response!)!, code, response!.qrCodeId ?? "");
    }

    static ContentBundleStaticData? BundleOf(HVQRCodeManager.ServerResponse response) =>
        StaticDataFinder.GetContentBundle(response.developerData!.Trim());

    /// <summary>Why the player gets nothing, as a key. A code is only used up by a bundle that the player can still get.</summary>
    static string? ProblemOf(HVQRCodeManager.ServerResponse? response, string code) => response switch
    {
        null or { status: null or "" } => "Key_SERVER_ERR_INVALID_RESP",
        { status: var status } when status.Equals("ok", StringComparison.OrdinalIgnoreCase) => ProblemOfBundle(response, code),
        { errorCode: null or "" } => "Key_SERVER_ERR_INVALID_DATA",
        { errorCode: "E013" or "E016" or "E017" or "E018" or "E019" } => "Key_CodeInvalid",
        { errorCode: "E014" } => "Key_CodeError",
        { errorCode: "E022" } => "Key_Valid_Email",
        { errorCode: HVQRCodeManager.RateLimitCode } => "Label_SignIn_TooOften",
        _ => "",
    };

    static string? ProblemOfBundle(HVQRCodeManager.ServerResponse response, string code)
    {
        if (string.IsNullOrEmpty(response.developerData))
            return "Key_SERVER_ERR_NULL";

        if (BundleOf(response) is not { items.Count: > 0 } bundle || (PersistentDataManager.IsOwningBundle(bundle) && !bundle.IsConsumableOnly()))
            return "Key_Product_Error";

        return Progress.UsedCodes.Contains(code) || UnconfirmedUses.Contains(response.qrCodeId) ? "Key_CodeError" : null;
    }

    /// <summary>Gives the bundle, and saves that before the service is told. If the game is killed in between, its next start tells the service.</summary>
    static void Give(ContentBundleStaticData bundle, string code, string useId)
    {
        using (PersistentDataManager.SaveTogether())
        {
            PersistentDataManager.GiveContentBundle(bundle, _isRestore: true);   // the bundle isn't bought
            Progress.UsedCodes.Add(code);
            Progress.UnconfirmedCode = string.Join(';', [.. UnconfirmedUses, useId]);
            PersistentDataManager.SavePlayerData();
        }

        PersistentDataManager.GetPreRegistrationReward();   // updates whether the pre-registration reward is taken
        Confirm(useId);
        D_Panel_SimpleOk.SetPopUpInformation("Label_CodeGood", bundle.displayNameKey, useBackInput: true,
            rewards: [.. bundle.items.Select(item => $"{UGUI.GetRewardName(item.type, item._subType1)} {item.QuantityText()}")]);
        RUDID_PanelManager.ActivatePopUp("SimpleOkRewardPopup_UGUI");
    }

    static void Confirm(string useId) => HVQRCodeManager.SendAckToServer(useId, "", hasAnswered =>
    {
        if (!hasAnswered || !UnconfirmedUses.Contains(useId))
            return;

        Progress.UnconfirmedCode = string.Join(';', UnconfirmedUses.Where(other => other != useId));
        PersistentDataManager.SavePlayerData();
    });
}
