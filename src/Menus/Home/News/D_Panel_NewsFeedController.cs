namespace Kestrova;

/// <summary>The news at home: cards that change every few seconds, or when the player drags them aside.</summary>
public sealed partial class D_Panel_NewsFeedController : Component
{
    const float CardDuration = 6;

    List<UIFeed> cards = [];
    int currentIndex;

    UIFeed? ShownCard => cards.ElementAtOrDefault(currentIndex);

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.OnForceRefreshNewsFeed, LoadNewsFeeds);
        Listen(DragListener.OnDragBegin, () => CancelCall(Turn));
        Listen(DragListener.OnDragEnd, pixels => Move(pixels > 0 ? -1 : 1));
        Every(1, CountDown);
        LoadNewsFeeds();
    }

    void LoadNewsFeeds()
    {
        cards = UIFeed.Available;
        Show(0);
    }

    void Turn() => Move(1);

    /// <summary>Shows another card. When news has come or gone since the last time, the cards begin anew.</summary>
    void Move(int offset)
    {
        var available = UIFeed.Available;
        if (available.Select(card => card.Key).SequenceEqual(cards.Select(card => card.Key)))
            Show((currentIndex + offset + cards.Count) % Math.Max(cards.Count, 1));
        else
            LoadNewsFeeds();
    }

    void Show(int index)
    {
        currentIndex = index;
        CancelCall(Turn);
        After(CardDuration, Turn);
        ShowCard();
    }

    void CountDown()
    {
        if (ShownCard is { IsNewsFeedValid: false })
            LoadNewsFeeds();
        else
            ShowRankAndTimeLeft();
    }
}
