namespace Kestrova;

partial class PrizeScreen
{
    const float SideMargin = 96;
    const float PrizesBottom = 168;
    const float Height = 304;
    const float CardWidth = 444;
    protected const float PotWidth = 792;

    readonly Dictionary<CurrencyType, HUDCurrencyAnimtion> counters = [];

    /// <summary>The area for the text above the prizes.</summary>
    protected SceneObject Heading { get; private set; } = null!;
    protected SceneObject PrizeArea { get; private set; } = null!;

    /// <summary>Builds the screen without an animation, so that the second of the two screens seems to continue the first.</summary>
    protected void Build(SceneObject o)
    {
        o.Fill().Add<Canvas>();
        o.Gradient(Look.NearBlack.Alpha(0.8f), Look.NearBlack.Alpha(0), across: true).Left(0).Top(0).Bottom(0).Width(1000);
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.94f)).Left(0).Right(0).Bottom(0).Height(560);
        BuildPurse(o.Header("Prize_Title").End.Row(Look.Gap));
        var page = o.Page();
        page.Plate(PlateKind.Plain, Look.Amber).At(SideMargin, 152).Size(8, 136);
        Heading = page.Column(gap: 0, Align.Start).At(132, 140).Named("Heading");
        PrizeArea = page.Row(Look.Gap, Align.Stretch).Left(SideMargin).Bottom(PrizesBottom).Height(Height).Named("Prizes");
        var next = page.Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Right(SideMargin).Bottom(64).Size(424, 72);
        next.Font = Font.PanelTitle;
        next.Clicked = Press;
    }

    void BuildPurse(SceneObject row)
    {
        foreach (var type in CanvasMenuHeader.currencies)
        {
            if (row.Children.Count > 0)
                row.Hairline().Height(32);

            counters[type] = HUDCurrencyAnimtion.Build(row).Named($"{type}");
            counters[type].OnInitializedPvpReward(type, GetUnseenAmount(type));
        }
    }

    /// <summary>The amount that the player owns already, but hasn't been shown yet.</summary>
    protected abstract int GetUnseenAmount(CurrencyType type);

    protected HUDCurrencyAnimtion? FindCounter(CurrencyType type) => counters.GetValueOrDefault(type);

    protected List<PVP_RewardCard> BuildCards()
    {
        if (Prize is not { } prize)
            return [];

        var cards = prize.Rewards.ConvertAll(item => PVP_RewardCard.Build(PrizeArea, item, GetReason(prize, item)));
        if (prize.Trophies > 0)
            cards.Add(PVP_RewardCard.Build(PrizeArea, new() { _type = ContentItemType.Trophy, _quantity = prize.Trophies },
                LocalizationPlatform.FormatText("Prize_Now", Utility.FormatAmount((int)PersistentDataManager.TrophiesOwned()))));

        cards.ForEach(card => card.Width(CardWidth));
        return cards;
    }

    static string GetReason(MatchPrize prize, RewardItem item)
    {
        var placeAmount = Sum(prize.ForPlace);
        var challengeAmount = Sum(prize.ForChallenges);
        if (challengeAmount == 0)
            return "Prize_ForPlace";

        if (placeAmount == 0)
            return "Prize_ForChallenges";

        return LocalizationPlatform.FormatText("Prize_ForBoth", Utility.FormatAmount(placeAmount), Utility.FormatAmount(challengeAmount));

        int Sum(IEnumerable<RewardItem> rewards) =>
            rewards.Where(reward => (reward._type, reward._itemName) == (item._type, item._itemName)).Sum(reward => reward._quantity);
    }
}
