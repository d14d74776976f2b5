namespace Kestrova;

/// Good news after a login for the live events, and the way there.
[Templates]
public sealed class D_Panel_Toast : Q_Panel
{
    static readonly Popup<string> popup = new("LoginSuccessFul_UGUI", (o, text) =>
    {
        o.Add<BackKeyHold>();
        o.Add<D_Panel_Toast>();
        o.Hud(order: 100).ToastPlate(text, isGood: true).Top(Look.HeaderHeight + Look.Gap);
    });

    /// For the next one, as the player reads it.
    public static void SetText(string text) => popup.Next = text;

    protected override void OnStarted() => After(Look.ToastTime, nameof(ClosePop));

    void ClosePop()
    {
        OnClose();
        RUDID_PanelManager.GoToState(LiveEventEntry.Events);
        RudidFireBaseEvent.HomeHUDPanelButonAction("Events");
    }
}
