namespace Kestrova;

/// <summary>Says that a login has succeeded, then opens the screen that the player wanted.</summary>
[InitializedAtStart]
public sealed class D_Panel_Toast : Q_Panel
{
    public const string Name = "LoginSuccessFul_UGUI";

    static readonly Popup<string> popup = new(Name, (o, text) =>
    {
        o.Add<BackKeyCapture>();
        o.Add<D_Panel_Toast>();
        o.OverlayCanvas(order: 100).ToastPlate(text, isGood: true).Top(Look.HeaderHeight + Look.Gap);
    });

    /// <summary>Sets the text of the next toast, as the player reads it.</summary>
    public static void SetText(string text) => popup.Next = text;

    protected override void OnStarted() => After(Look.ToastTime, ClosePop);

    void ClosePop()
    {
        OnClose();
        LiveEventEntry.Enter();
    }
}
