namespace Kestrova;

/// <summary>Nothing in the game uses this, only the gallery. An entry of the inbox: a message, perhaps with a link and a gift.</summary>
[InitializedAtStart]
public sealed class D_Panel_SimpleOk_ImboxReward : NotePanel
{
    const float MaxHeight = 420;

    sealed record Entry(DialogOptions Options, RewardItem? Item);

    static readonly Popup<Entry> popup = new("SimpleOkInboxRewardPopup_UGUI", (o, entry) =>
    {
        var dialog = o.Add<D_Panel_SimpleOk_ImboxReward>(p => p.options = entry.Options);
        var item = entry.Item;
        var panel = o.Popup(entry.Options.Title);
        var text = panel.List();
        text.Scroll().MaxHeight = MaxHeight;
        text.Paragraph(entry.Options.Body, Look.PrimaryText);
        if (item?.UrlText is { Length: > 0 } caption)
            text.Paragraph(LocalizationPlatform.FormatText("Label_InboxUrl", item.URL, caption)).LinkClicked +=
                address => Screen.OpenPage(address);

        if (item?._InboxItemtype == InboxItemType.REWARD)
            panel.IconAmount(item.GetIcon(), Utility.FormatAmount(item._quantity), Font.PanelTitle);

        dialog.BuildAnswer(panel);
    }, new(new(), null));

    /// <summary>Sets the entry that is opened next. Without <paramref name="_item"/> it keeps that of the last entry.</summary>
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inOkResponse, bool useBackInput,
        RewardItem? _item = null) => popup.Next = new(
        new() { Title = inTitle, Body = inBody, Yes = inOkResponse, BackKeyAnswers = useBackInput }, _item ?? popup.Next.Item);
}
