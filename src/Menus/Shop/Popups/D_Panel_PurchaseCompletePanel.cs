namespace Kestrova;

/// <summary>Thanks for a subscription. The next popup shows what it contains.</summary>
[InitializedAtStart]
public sealed class D_Panel_PurchaseCompletePanel : Q_Panel
{
    const float DisplayDuration = 5;

    sealed record Inputs(string Text, Action Next);

    static readonly Popup<Inputs> popup = new("PurchaseCompletPanel_UGUI", (o, inputs) =>
    {
        o.Add<BackKeyCapture>();
        o.Add<D_Panel_PurchaseCompletePanel>(p => p.next = inputs.Next);
        o.OverlayCanvas(order: 100).ToastPlate(inputs.Text, isGood: true).Top(Look.TabContentTop);
    });

    Action next = null!;

    public static void Open(string text, Action next) => popup.Open(new(text, next));

    protected override void OnStarted() => After(DisplayDuration, GoOn);

    void GoOn()
    {
        OnClose();
        next();
    }
}
