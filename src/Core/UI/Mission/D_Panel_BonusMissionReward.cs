namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows what a bonus mission has brought.</summary>
[InitializedAtStart]
public sealed class D_Panel_BonusMissionReward : NotePanel
{
    sealed record Reward(DialogOptions Options, string Name, ContentItemType Type);

    static readonly Popup<Reward> popup = new("BonusMissionRewardPopup_UGUI", (o, reward) =>
    {
        var dialog = o.Add<D_Panel_BonusMissionReward>(p => p.options = reward.Options);
        var panel = o.Popup(reward.Options.Title);
        var row = panel.Row(24);
        if (UGUI.GetDailyRewardTexture(reward.Type, reward.Name, isThumbnail: true) is { } picture)
            row.Box("Reward").Size(212, 150).Add<Image>(image => image.Picture = picture);

        row.Paragraph(reward.Options.Body, Look.PrimaryText).Grow();
        dialog.BuildAnswer(panel, "Label_Continue");
    }, new(new(), "", ContentItemType.None));

    /// <summary>Sets what the next popup shows. Without <paramref name="rewardName"/> it keeps that of the last popup.</summary>
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inOkResponse, bool useBackInput,
        string? rewardName, ContentItemType rewardType) => popup.Next = new(
        new() { Title = inTitle, Body = inBody, Yes = inOkResponse, BackKeyAnswers = useBackInput },
        rewardName ?? popup.Next.Name, rewardType);
}
