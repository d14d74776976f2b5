namespace Kestrova;

/// <summary>Shows and closes the signs that the game waits for something. Each sign has its own method to close it.</summary>
[InitializedAtStart]
public static class PopupSpawner
{
    const string PleaseWait = "LoadingPleaseWait_UGUI";
    const string PleaseWaitWithMessage = "PVPLoadingPleaseWait_UGUI";

    static readonly Template overlay = new(RUDID_PanelManager.TemplateFolder + RUDID_PanelManager.LoadingOverlayName, o =>
    {
        o.Add<BackKeyCapture>();
        o.WaitingScreen("Label_PleaseWait");
    });

    /// <summary>The message is a key.</summary>
    public static void ShowLoadingPopup(string message) =>
        RUDID_PanelManager.ActivatePopUp(RUDID_PanelManager.LoadingPromptName)?.Get<GenericPendingMessage>()?.SetMessage(message);

    public static void CloseLoadingPopup() => Close(RUDID_PanelManager.LoadingPromptName);

    public static void ShowPleaseWait() => RUDID_PanelManager.ActivatePopUp(PleaseWait);

    /// <summary>Returns the text, for messages that change. With <paramref name="leave"/>, the player may stop waiting.</summary>
    public static Text? ShowPleaseWait(string msg, Action? leave = null)
    {
        var popup = RUDID_PanelManager.ActivatePopUp(PleaseWaitWithMessage)?.Get<GenricLoadingPopUp>();
        if (leave != null)
            popup?.AddLeaveButton(leave);

        return popup?.SetMessage(msg);
    }

    /// <summary>Asks the services for something that the player waits for. If they leave, the answer is ignored.</summary>
    public static void WaitFor(string message, Action<Action, Action> sendRequest, Action done, Action failed, Action? cancelled = null)
    {
        var isOver = false;
        ShowPleaseWait(message, CloseThen(() => cancelled?.Invoke()));
        sendRequest(CloseThen(done), CloseThen(failed));

        Action CloseThen(Action next) => () =>
        {
            if (isOver)
                return;

            isOver = true;
            ClosePVPPleaseWait();   // closes the message shown above
            next();
        };
    }

    public static void ClosePleaseWait() => Close(PleaseWait);

    /// <summary>Closes what <see cref="ShowPleaseWait(string, Action?)"/> has opened, not only in matches.</summary>
    public static void ClosePVPPleaseWait() => Close(PleaseWaitWithMessage);

    public static void ActiveLoadingOverLay()
    {
        if (Q_StateManager.self?.popUpHistory.Any(popup => popup.Name == RUDID_PanelManager.LoadingOverlayName) != true)   // a message may hide the overlay
            RUDID_PanelManager.CallFunction(PanelFunctions.ActivatePopUp, [RUDID_PanelManager.LoadingOverlayName]);
    }

    public static void DeactiveLoadingOverLay() => Close(RUDID_PanelManager.LoadingOverlayName);

    static void Close(string popup) => RUDID_PanelManager.CallFunction(PanelFunctions.DeactivatePopUp, [popup]);
}
