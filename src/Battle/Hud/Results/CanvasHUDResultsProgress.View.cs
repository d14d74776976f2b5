/*
 * Fills the results page from a MissionResult: outcome, closing words, objective, flight figures,
 * rank and drone. Show places everything by fixed coordinates and picks one of three contents for
 * the upper right panel: the event standing, the rewards, or advice after a defeat. Figures come
 * from the result, the statistics and the saved preferences; those that move are given to
 * AnimateFigure as functions of a share. Show only adds objects and removes none, so it expects an
 * empty page.
 */
namespace Kestrova;

partial class CanvasHUDResultsProgress
{
    public const float SideMargin = 96;

    const float Gap = 33;
    const float UpperTop = 272;
    const float LowerTop = 572;
    /// <summary>
    /// The widths fill the page of 1920 between its margins: 96 + 819 + 33 = 948 is where the right
    /// column starts, and 948 + 876 = 1824 leaves 96 on the right. Change one and the others must
    /// follow.
    /// </summary>
    const float NarrowWidth = 819;
    const float WideWidth = 876;
    const float UpperHeight = 274;
    /// <summary>
    /// The lower panels end at 572 + 282 = 854. The button row, 72 high and 92 above the bottom of
    /// 1080, begins at 916, so 62 remain between them.
    /// </summary>
    const float LowerHeight = 282;

    void Show(MissionResult result, float duration, LiveEventResult? eventResult)
    {
        Owner.Plate(PlateKind.Plain, result.IsWon ? Look.Amber : Look.Bad).At(SideMargin, 96).Size(8, 128);
        Owner.Text(result.IsWon ? "Mission_Completed" : "Mission_Failed", Font.Huge).At(SideMargin + 38, 84).Named("Outcome");
        var subtitle = Owner.Row(20).At(SideMargin + 40, 186);
        subtitle.Text(result.Mission?.nameKey ?? "", new(28, Weight.SemiBold));
        if (result.Mission is { } mission)
            subtitle.Text(D_Panel_IngameMissionInfo.GetLocationText(mission), new(28, Weight.Medium), Look.SecondaryText);

        var review = new FlightReview(result);
        var (textKey, number) = review.ClosingWords;
        // Without a speaker for the key nothing is said, and the words aren't remembered as used
        // either.
        if (CrewMember.FindSpeaker(textKey) is { } speaker)
        {
            speaker.AddSpeech(Owner.Column().At(SideMargin + NarrowWidth + Gap, 96).Width(WideWidth).Named("Closing"),
                LocalizationPlatform.FormatText(textKey, $"{number}"));
            FlightReview.RememberClosingWords(textKey);
        }

        ShowObjective(Owner.Panel("Label_Objective").At(SideMargin, UpperTop).Size(NarrowWidth, UpperHeight), result);
        ShowFlight(Owner.Panel("Label_YourFlight").At(SideMargin, LowerTop).Size(NarrowWidth, LowerHeight), duration);
        var advice = review.Advice;
        // Stays null unless a score was sent for an event, which is why eventResult can be used
        // without a check in the branch below.
        var liveEvent = eventResult is null ? null : HV_AsyncController.EventManager.currentEvent;
        // The order matters: after an event mission the standing goes before advice, even when the
        // mission was lost. Rewards get the panel only when there is no advice.
        if (liveEvent != null)
            ShowStanding(RightPanel("Event_YourPlace"), liveEvent, eventResult!.IsPlaced);
        else if (advice is null)
            ShowRewards(RightPanel("Label_Rewards"), result);
        else
            ShowReport(RightPanel("Label_Report"), advice, result);

        ShowRank(result);
        ShowDrone();
    }

    SceneObject RightPanel(string title) =>
        Owner.Panel(title).At(SideMargin + NarrowWidth + Gap, UpperTop).Size(WideWidth, UpperHeight);

    static void ShowObjective(SceneObject panel, MissionResult result)
    {
        var row = panel.Row(24, Align.Stretch).Grow();
        // A result without a mission, or a place without a picture, leaves just the goals in the
        // row.
        if (Resources.Picture($"Places/{result.Mission?.sceneArtName}") is { } picture)
            row.Box("Place").Size(174, 174).Add<Image>(i =>
            {
                i.Picture = picture;
                i.Fit = Fit.Cover;
                i.Radius = 4;
            });

        var lines = row.Column(12, justify: Align.Centre).Width(0).Grow().Named("Objective");
        foreach (var goal in GoalsOf(result))
        {
            var line = lines.Row(14);
            // After a defeat, a goal that can lose the mission keeps its own icon and the others
            // get a cross. After a victory this value isn't used, as each goal gets a check mark.
            var failure = goal.LosesMission ? goal.Icon : "close";
            line.Icon(result.IsWon ? "check" : failure, 30, result.IsWon ? Look.Good : Look.Bad);
            line.Text(goal.TextOrKey, new(24, Weight.Medium)).Width(0).Grow().Wraps = true;
            line.Text(goal.IsTimed ? "" : goal.GetProgressText(), Font.Emphasis).Named("Progress");   // clocks have stopped
        }
    }

    void ShowFlight(SceneObject panel, float duration)
    {
        var facts = panel.Grid(250, 84, 10, 3);
        // Infected take the place of the soldiers instead of joining them, so the grid holds six
        // figures in both cases.
        var infected = (int)StatManagerScript.GetStat("AnyZombieEnemiesKilledByPlayer");
        if (infected > 0)
            AddCount("zombie", "Label_Infected", infected);
        else
            AddCount("soldier", "Label_Soldiers", Prefs.GetInt("InfantryKills"));

        AddCount("truck", "Label_Vehicles", Prefs.GetInt("VehiclesDestroyed"));
        AddCount("tank", "Label_Tanks", Prefs.GetInt("TanksDestroyed"));
        AddCount("fire", "Label_Shots", (int)StatManagerScript.GetStat("FiredAny"));
        // A duration of zero or less counts as unknown and shows a dash.
        AddFigure("timer", "Label_Time").Value = duration > 0 ? StringOperations.ConvertToTimeString(duration, 0) : "–";
        var score = AddFigure("trophy", "Label_Score");
        // A negative score is shown as 0. The text is written anew for each share: with 1,250
        // points, a share of 0.5 reads 625.
        var points = Math.Max(0, Prefs.GetInt("MissionScore"));
        AnimateFigure(share => score.Value = Utility.FormatAmount((int)MathF.Round(points * share)));

        void AddCount(string icon, string name, int count) => AddFigure(icon, name).Value = Utility.FormatAmount(count);

        // Returns the text of the value, so the caller can fill it at once or, like the score, bit
        // by bit.
        Text AddFigure(string icon, string name)
        {
            var fact = facts.Row(18).Named(name);
            fact.Icon(icon, 36, Look.SecondaryText);
            var column = fact.Column(gap: 0).Grow();
            var value = column.Text("", Font.Large).Named("Value");
            column.Text(name, Font.Small, Look.SecondaryText);
            return value;
        }
    }

    void ShowRewards(SceneObject panel, MissionResult result)
    {
        var list = panel.RewardList(174);
        // Lets the amounts move like the score and the rank bar; set before the list is filled.
        list.AnimateAmounts = AnimateFigure;
        list.OnPopulateRewardFormResult(GainsOf(result));
    }

    /// <summary>Shows the player's place on the event's board, and what that is worth now.</summary>
    static void ShowStanding(SceneObject panel, EventData liveEvent, bool isPlaced)
    {
        var column = panel.Column(18, justify: Align.Centre).Grow().Named("Standing");
        var line = column.Row(20);
        // Until the score is placed, a ranking that already exists isn't shown either; the player
        // reads only that the score is kept.
        if (!isPlaced || liveEvent.PlayerRanking is not { } you)
        {
            line.Text("Event_ScoreKept", Font.Lead).Width(0).Grow().Wraps = true;
            return;
        }

        line.Text(Utility.FormatAmount((int)you.rank), Font.Number).Named("Place");
        line.Text(LocalizationPlatform.FormatText("Event_OfPilots", Utility.FormatAmount((int)liveEvent.PlayerCount)), Font.Emphasis, Look.SecondaryText);
        // Only a climb is shown; a place that was held or lost gets no mark.
        if (liveEvent.RanksClimbed > 0)
            line.IconText("arrow-up", Utility.FormatAmount((int)liveEvent.RanksClimbed), Look.Good, Font.Emphasis, Look.Good).Named("Climbed");

        if (liveEvent.Prize is not { } prize)
            return;

        var worth = column.Row(20);
        worth.Text("Event_YourPrizeNow", Font.Emphasis, Look.SecondaryText);
        worth.Rewards(prize.rewards);
    }

    /// <summary>Gives advice after a defeat. An objective that was reached before is paid all the same.</summary>
    static void ShowReport(SceneObject panel, StructLoseReasionConfig advice, MissionResult result)
    {
        var row = panel.Row(28).Grow().Named("Report");
        // Without a picture for this advice the field is left out too, not shown empty.
        if (PictureOf(advice) is { } picture)
            row.Box("Field").Size(174, 174).Add<Plate>(plate => plate.Kind = PlateKind.Field).Owner
                .Box("Picture").Fill(28).Add<Image>(image => image.Picture = picture);

        var words = row.Column(14).Width(0).Grow();
        words.Paragraph(LocalizationPlatform.FormatText(advice.m_FailMessageKey, $"{FlightReview.RemainingCount}"), Look.PrimaryText).Font = Font.Lead;
        if (!RecommendationSystemController.Instance.IsAllRequiremntsSatisfied())   // a drone or weapon that the mission asks for is missing or too weak
            words.IconText("upgrade", "Label_UpgradeTip", Look.Amber, colour: Look.Amber);

        // Drops gains of zero, so the heading for earned goals doesn't appear with nothing beside
        // it.
        var gains = GainsOf(result).FindAll(gain => gain._quantity > 0);
        if (gains.Count == 0)
            return;

        var earned = words.Row(20);
        earned.Text("Label_GoalsInFlight", colour: Look.SecondaryText);
        earned.Rewards(gains);
    }

    /// <summary>Shows the player's rank after this mission, and how far it is to the next one.</summary>
    void ShowRank(MissionResult result)
    {
        var ranks = StaticDataFinder.GetAllRanks();
        // The rank is used as an index into the list of ranks. ElementAtOrDefault gives null
        // outside the list, so an unknown rank shows no panel, and the highest one has no next.
        var rankIndex = PersistentDataManager.GetPlayerRank(result.ExperienceAfter);
        if (ranks.ElementAtOrDefault(rankIndex) is not { } rank)
            return;

        var next = ranks.ElementAtOrDefault(rankIndex + 1);
        // With a threshold of 500, going from 450 to 520 makes the rank new; starting at exactly
        // 500 doesn't.
        var isNew = result.ExperienceBefore < rank.lowerThreshold;
        var panel = Owner.Panel("Label_Rank").At(SideMargin + NarrowWidth + Gap, LowerTop).Size(WideWidth, LowerHeight);
        // Relies on the panel having an object named Title with a parent; the note is put beside
        // it.
        if (isNew)
            panel.FindDeep("Title")!.Parent!.Text(LocalizationPlatform.FormatText("Label_RankReached", $"{rank.levelAsInt}"), Font.Emphasis, Look.Amber);

        var row = panel.Row(34).Pad(10, 0, 4, 0).Grow();
        row.Rank($"{rank.levelAsInt}", 128);
        var column = row.Column(12).Width(0).Grow();
        var head = column.Row();
        head.Text(rank.displayName, new(28, Weight.SemiBold)).Grow();
        // Counts from the start of the rank, not from zero: with thresholds of 500 and 800, an
        // experience of 620 reads 120 of 300.
        head.Text(next is null
            ? "Label_HighestRank"
            : LocalizationPlatform.FormatText("Label_Of", Utility.FormatAmount((int)result.ExperienceAfter - rank.lowerThreshold),
                Utility.FormatAmount(next.lowerThreshold - rank.lowerThreshold)),
            Font.Emphasis).Named("Progress");
        // The bar starts at the share before the mission, and its hatched end moves on to the
        // share after it. With thresholds of 500 and 800, going from 560 to 620 moves it from 0.2
        // to 0.4.
        var before = ShareOf(result.ExperienceBefore);
        var after = ShareOf(result.ExperienceAfter);
        var bar = column.Bar(BarKind.Progress, before, 10).Height(24);
        AnimateFigure(share => bar.HatchedEnd = float.Lerp(before, after, share));
        // At the highest rank, or when the next one brings nothing, the panel ends with the bar.
        if (next?.rankRewards is not { RewardItemList: { Count: > 0 } nextRewards })
            return;

        var outlook = column.Row(20);
        outlook.Text(LocalizationPlatform.FormatText("Label_RankBrings", $"{next.levelAsInt}"), colour: Look.SecondaryText);
        outlook.Rewards(nextRewards);

        // Without a next rank both shares are 1, so the bar is full and stands still. The clamp
        // matters after a rise: experience from before lies below the new threshold, and the bar
        // then starts at 0.
        float ShareOf(float experience) => next is null ? 1
            : Math.Clamp((experience - rank.lowerThreshold) / (next.lowerThreshold - rank.lowerThreshold), 0, 1);
    }

    /// <summary>Shows in what state the drone comes home, and whether it is too damaged for another flight.</summary>
    void ShowDrone()
    {
        var key = PersistentDataManager.GetCurrentRudidPK();
        var name = LocalizationPlatform.GetTranslatedText(StaticDataFinder.GetRudid(key)?.nameKey ?? "");
        // Has the same bottom and height as the button row, so both stand in one line.
        var row = Owner.Row(28).Left(SideMargin + 4).Bottom(92).Height(72).Named("Drone");
        row.IconText("armor", LocalizationPlatform.FormatText("Label_DroneAt", name, RudidRepairController.GetHealthPercenTageString(key)),
            font: new(24, Weight.Medium), colour: Look.PrimaryText);
        // OnButton_Restart makes the same check and then leaves for the next screen instead of
        // flying again; this tells the player why.
        if (RudidRepairController.CanShowReapirPopup(key))
            row.IconText("repair", "Label_RepairFirst", Look.Amber, colour: Look.Amber);
    }
}
