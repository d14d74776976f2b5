namespace Kestrova;

partial class D_Panel_NewsFeedController
{
    const float Height = 324;
    const float BannerHeight = 164;
    const float FadeTime = 0.6f;

    Button tile = null!;
    PageMarks marks = null!;
    Text? timeText;
    Text? rankText;
    SceneObject? frontCard { get => field.NullIfDestroyed(); set; }

    /// <summary>Builds the news; nothing when there are none.</summary>
    public static void Build(SceneObject column)
    {
        if (UIFeed.Available.Count == 0)
            return;

        var panel = column.Box("News").Height(Height);
        panel.Add<Plate>();
        panel.Add<DragListener>();
        if (LiveEventEntry.IsUnlocked(LiveEventEntry.EventScreenName) && PersistentDataManager.playerData is { ISUserDisplayNameCreated: true })
            panel.Add<HomeEvent>();

        panel.Add<D_Panel_NewsFeedController>(feed =>
        {
            feed.tile = panel.EmptyButton("Card", ButtonKind.Bare).Fill();
            feed.tile.Clicked = () => feed.ShownCard?.ProcessNewsFeed();   // goes where the card leads
            feed.marks = panel.PageMarks(0).Right(Look.Padding).Bottom(30);
        });
    }

    /// <summary>Shows the current card above the previous one, which fades.</summary>
    void ShowCard()
    {
        Owner.Active = cards.Count > 0;
        marks.Count = cards.Count > 1 ? cards.Count : 0;
        marks.Chosen = currentIndex;
        if (frontCard?.Name == ShownCard?.Key)
            return;

        if (frontCard is { } old)
            Fade(old, 1, 0).Completed = old.Destroy;

        if (ShownCard is not { } card)
            return;

        frontCard = BuildCard(card);
        Fade(frontCard, 0, 1);
    }

    static Tween Fade(SceneObject card, float from, float to)
    {
        var group = card.GetOrAdd<CanvasGroup>();
        group.Alpha = from;
        return new(card, FadeTime, t => group.Alpha = from + (to - from) * t) { RealTime = true };
    }

    SceneObject BuildCard(UIFeed card)
    {
        var o = tile.Named(card.Name).Owner.Box(card.Key).Fill(2);
        var banner = o.Box("Banner").Left(0).Right(0).Top(0).Height(BannerHeight);
        if (card.GetBanerTexture() is { } picture)
            banner.Box("Picture").Fill().Add<Image>(i =>
            {
                i.Picture = picture;
                i.Fit = Fit.Cover;
                i.Radius = 3;
            });
        else if (card.Bundle is { } bundle)
            banner.Goods(bundle, below: 44);

        banner.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.75f)).Left(0).Right(0).Bottom(0).Height(BannerHeight / 2);
        banner.Text(card.Name, Font.Large).Left(Look.Padding).Right(Look.Padding).Bottom(6);
        rankText = card.Event is null ? null : banner.Remark("trophy", "");
        if (card.Words is { Length: > 0 } words)
            o.Paragraph(words).Left(Look.Padding).Right(Look.Padding).Top(BannerHeight + 12);

        timeText = o.IconText("timer", "", colour: Look.SecondaryText);
        timeText.Owner.Parent!.Left(Look.Padding).Bottom(16);
        ShowRankAndTimeLeft();
        return o;
    }

    void ShowRankAndTimeLeft()
    {
        var rank = ShownCard?.Event?.PlayerRanking?.rank;
        rankText?.Owner.Parent!.Active = rank != null;
        rankText?.Value = LocalizationPlatform.FormatText("Event_Place", EventTexts.FormatAmount(rank ?? 0));
        var timeLeft = ShownCard?.RemaingTime;
        timeText?.Owner.Parent!.Active = timeLeft != null;
        timeText?.Value = timeLeft is { } span ? LocalizationPlatform.FormatText(ShownCard!.IsAhead ? "Event_StartsIn" : "Label_TimeLeft", Utility.FormatDuration(span)) : "";
    }
}
