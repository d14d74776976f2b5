namespace Kestrova;

partial class CanvasHUDResultsProgress
{
    const float Side = 96, Gap = 33, Upper = 272, Lower = 572, Narrow = 819, Wide = 876;

    void Show(MissionPayout payout, float duration)
    {
        var colour = payout.IsWon ? Look.Amber : Look.Bad;
        Owner.Plate(PlateKind.Plain, colour).At(Side, 96).Size(8, 128);
        Owner.Text(payout.IsWon ? "Mission_Completed" : "Mission_Failed", Font.Result).At(Side + 38, 84).Named("Outcome");
        Owner.Text(payout.Mission?.nameKey ?? "", new(28, Weight.Medium), Look.Text2).At(Side + 40, 188);

        Objective(Owner.Panel("Label_Objective").At(Side, Upper).Size(Narrow, Lower - Upper - 26), payout);
        Flight(Owner.Panel("Label_YourFlight").At(Side, Lower).Size(Narrow, 282), duration);
        var right = Owner.Panel(AdviceFor(payout) is null ? "Label_Rewards" : "Label_Report")
            .At(Side + Narrow + Gap, Upper).Size(Wide, Lower - Upper - 26);
        if (AdviceFor(payout) is { } advice)
            Report(right, advice);
        else
            Rewards(right, payout);
        Rank(Owner.Panel("Label_Rank", Sentence("Label_GainedExperience", Utility.Amount(payout.Experience)))
            .At(Side + Narrow + Gap, Lower).Size(Wide, 282), payout);
        Drone();
    }

    static void Objective(SceneObject panel, MissionPayout payout)
    {
        var row = panel.Row(20).Named("Objective");
        row.Icon(payout.IsWon ? "check" : "close", 32, payout.IsWon ? Look.Good : Look.Text3);
        row.Text(ObjectiveOf(payout), Font.Value, payout.IsWon ? Look.Text : Look.Text2).Grow();
        if (CanvasHUDResultsEnd.ReasonOf(payout) is { Length: > 0 } reason)
            panel.Paragraph(reason);
    }

    static void Flight(SceneObject panel, float duration)
    {
        var facts = panel.Grid(250, 84, 10, 3);
        if (duration > 0)
            Fact("timer", StringOperations.ConvertToTimeString(duration, 0), "Label_Time");
        Fact("trophy", Utility.Amount(Prefs.GetInt("MissionScore")), "Label_Score");
        Fact("soldier", Utility.Amount(Prefs.GetInt("InfantryKills")), "Label_Soldiers");
        Fact("truck", Utility.Amount(Prefs.GetInt("VehiclesDestroyed")), "Label_Vehicles");
        Fact("tank", Utility.Amount(Prefs.GetInt("TanksDestroyed")), "Label_Tanks");

        void Fact(string icon, string value, string name)
        {
            var fact = facts.Row(18).Named(name);
            fact.Icon(icon, 36, Look.Text2);
            var column = fact.Column(2);
            column.Text(value, Font.Name).Named("Value");
            column.Text(name, Font.Small, Look.Text2);
        }
    }

    static void Rewards(SceneObject panel, MissionPayout payout)
    {
        var tiles = panel.Row(18, Align.Stretch).Even().Grow().Named("Tiles");
        Tile("cash", payout.Cash, "Label_Cash");
        Tile("gold", payout.Gold, "Label_Gold");
        foreach (var item in payout.Items)
            if (item._type is not (ContentItemType.CurrencyStandard or ContentItemType.CurrencyPremium or ContentItemType.XP))
                Tile(Utility.GetContentTypeSprite(item._type), item._quantity, UGUI.GetRewardName(item._type, item._itemName));

        void Tile(string icon, int amount, string name)
        {
            var tile = tiles.Column(6, Align.Centre, Align.Centre).Named(name);
            tile.Add<Plate>(plate => plate.Kind = PlateKind.Field);
            tile.Icon(icon, 52);
            var value = tile.Text("", new(40, Weight.SemiBold)).Named("Amount");
            _ = Motion.Count(value, 0, amount, now => $"+{Utility.Amount((int)now)}");
            tile.Text(name, Font.Small, Look.Text2);
        }
    }

    static void Report(SceneObject panel, StructLoseReasionConfig advice)
    {
        var row = panel.Row(28).Named("Report");
        if (PictureOf(advice) is { } picture)
            row.Box("Picture").Size(220, 150).Add<Image>(image =>
                (image.Picture, image.Fit, image.Radius) = (picture, Fit.Cover, 3));
        var words = row.Column(14).Grow();
        words.Paragraph(advice.m_FailMessageKey, Look.Text);
        if (!RecommendationSystemController.Instance.IsAllRequiremntsSatisfied())
            words.Fact("upgrade", "Label_UpgradeTip", Look.Amber);
    }

    /// His rank after this mission, and how far it has brought him on his way to the next one.
    static void Rank(SceneObject panel, MissionPayout payout)
    {
        var (ranks, rank) = (StaticDataFinder.GetAllRanks(), PersistentDataManager.GetPlayerRank(payout.ExperienceAfter));
        if (rank >= ranks.Count)
            return;
        var (from, to) = (ranks[rank].lowerThreshold, ranks.ElementAtOrDefault(rank + 1)?.lowerThreshold);
        var row = panel.Row(34).Grow();
        row.Rank($"{ranks[rank].levelAsInt}", 128);
        var column = row.Column(12).Grow();
        column.Text(to is null
            ? "Label_HighestRank"
            : Sentence("Label_Of", Utility.Amount((int)payout.ExperienceAfter), Utility.Amount(to.Value)),
            new(28, Weight.SemiBold)).Named("Progress");
        column.Bar(BarKind.Progress, ShareOf(payout.ExperienceBefore), 10).Height(24).Next = ShareOf(payout.ExperienceAfter);
        if (payout.ExperienceBefore < from)
            column.Text(Sentence("Label_RankReached", $"{ranks[rank].levelAsInt}"), Font.Label, Look.Amber);

        float ShareOf(float experience) => to is null ? 1 : Math.Clamp((experience - from) / (to.Value - from), 0, 1);
    }

    static string Sentence(string key, params ReadOnlySpan<string> values) => LocalizationPlatform.GetTranslatedText(key).Fill(values);

    /// In what state it comes home.
    void Drone()
    {
        var key = PersistentDataManager.GetCurrentRudidPK();
        var name = LocalizationPlatform.GetTranslatedText(StaticDataFinder.GetRudid(key)?.nameKey ?? "");
        var drone = Owner.Fact("armor", Sentence("Label_DroneAt", name, RudidRepairController.GetHealthPercenTageString(key)),
            font: Font.Value, colour: Look.Text);
        drone.Owner.Parent!.Left(Side).Bottom(Side + 20).Named("Drone");
    }
}
