namespace Kestrova;

/// <summary>Thanks for a subscription. The next popup shows what it contains.</summary>
[Templates]
public sealed class D_Panel_PurchaseCompletePanel : Q_Panel
{
    const float DisplayDuration = 5;

    sealed record Message(string Words, Action Next);

    static readonly Popup<Message> popup = new("PurchaseCompletPanel_UGUI", (o, message) =>
    {
        o.Add<BackKeyHold>();
        o.Add<D_Panel_PurchaseCompletePanel>(p => p.next = message.Next);
        o.Hud(order: 100).ToastPlate(message.Words, isGood: true).Top(Look.TabContentTop);
    });

    Action next = null!;

    public static void Open(string words, Action next) => popup.Open(new(words, next));

    protected override void OnStarted() => After(DisplayDuration, GoOn);

    void GoOn()
    {
        OnClose();
        next();
    }
}
