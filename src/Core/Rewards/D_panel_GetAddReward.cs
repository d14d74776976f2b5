namespace Kestrova;

/// <summary>Shows for a moment what the player was paid for watching a video.</summary>
[InitializedAtStart]
public sealed class D_panel_GetAddReward : Q_Panel
{
    public const string Name = "GetAddRewardPopUp_UGUI";
    const float DisplayDuration = 1.8f;

    sealed record Pay(string Title, string Amount, CurrencyType Currency);

    static readonly Popup<Pay> popup = new(Name, (o, pay) =>
    {
        o.Add<D_panel_GetAddReward>();
        var panel = o.Popup(pay.Title, 560);
        panel.IconAmount(Utility.GetCurrencySprite(pay.Currency), pay.Amount, Font.Title);
    });

    /// <summary>Sets what the next popup shows. The title is translated already.</summary>
    public static void SetPopUpInformation(string title, string inCash, CurrencyType inType) => popup.Next = new(title, inCash, inType);

    protected override void OnStarted() => StartTask(Leave());

    Steps Leave()
    {
        yield return RealSeconds(DisplayDuration);
        OnClose();
    }
}
