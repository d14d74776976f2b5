using SkiaSharp;

namespace Kestrova;

/// <summary>One event: its place, what it asks and pays, where the player stands, and the way in.</summary>
sealed class EventChapterPanel : Component
{
    const float Width = 592;
    const float PhotoHeight = 300;

    EventData shownEvent = null!;
    Text? time;
    SceneObject? needsRow;
    bool wasClosed;
    Button? startButton;

    public static void Build(SceneObject row, EventData liveEvent, EventEntryProcess entryProcess, bool isMain)
    {
        var card = row.Panel().Named(liveEvent.modeData.EventConfig is { Length: > 0 } name ? name : liveEvent.league!.id).Width(Width).Pad(2, 2, 2, 20);
        card.Add<EventChapterPanel>(panel =>
        {
            panel.shownEvent = liveEvent;
            panel.BuildPhoto(card);
            var details = card.Column(10).Grow().Pad(22, 0);
            panel.BuildFacts(details);
            panel.BuildStanding(details);
            details.FlexibleSpace();
            panel.BuildButton(details, entryProcess, isMain);
        });
    }

    void BuildPhoto(SceneObject card)
    {
        var photo = card.Photo($"Places/{shownEvent.modeData.bgName}", shownEvent.Name, PhotoHeight);
        var picture = photo.Children[0].Get<Image>()!;
        picture.ShowBanner(shownEvent);
        if (shownEvent.Status != HV_LeagueStatus.Started)
            picture.Colour = SKColors.White.Alpha(0.5f);

        var (word, colour) = shownEvent.Status switch
        {
            HV_LeagueStatus.Started => ("Event_Running", Look.Good),
            HV_LeagueStatus.UpComing => ("Event_Coming", Look.Control),
            _ => ("Event_Over", Look.Control),
        };
        var tag = photo.Row(gap: 0).Named("Tag").Left(16).Top(16).Height(32);
        tag.Pad(12, 0).Add<Plate>(plate => { plate.Kind = PlateKind.Plain; plate.Colour = colour; });
        tag.Text(word, Font.Small, colour == Look.Good ? Look.Ink : Look.PrimaryText);
        if (shownEvent.Status != HV_LeagueStatus.Completed)
            time = photo.Remark("timer", EventTexts.FormatCountdown(shownEvent));

        if (!EventMission.IsKnown(shownEvent))
            return;

        var info = photo.Button("", "info").Named("Info").Right(14).Bottom(14).Size(52, 52);
        info.Tip = "Label_Briefing";
        info.Clicked = () =>
        {
            EventMission.Select(shownEvent);
            EventMission.ShowBriefing(shownEvent, mayStart: false);
        };
    }

    void BuildFacts(SceneObject o)
    {
        o.IconText("objective", shownEvent.modeData.MissionSummary, Look.Amber, Font.Label, Look.PrimaryText).Wraps = true;
        if (shownEvent is { Status: HV_LeagueStatus.Completed, RankedBoard.gameScores.global: [var winner, ..] })
            o.IconText("trophy", LocalizationPlatform.FormatText("Event_WonBy", LeaderBoardProfile.NameOf(winner), EventTexts.FormatAmount(winner.score)));
        else
        {
            needsRow = o.Row(10).Named("Needs");
            BuildNeeds(needsRow);
        }
    }

    /// <summary>Shows one thing that the event asks for: a rank, or else a drone, or else a weapon.</summary>
    void BuildNeeds(SceneObject line)
    {
        var needs = shownEvent.eligibilityData;
        var gear = needs.playerRank > 0 ? null : needs.Drone as GearStaticData ?? needs.Weapons.FirstOrDefault();
        var (icon, words, isMet) = DescribeNeed(needs, gear);
        line.Icon(icon, 28, Look.SecondaryText);
        line.Text(words, colour: Look.SecondaryText).Grow();
        if (isMet is not { } met)
            return;

        if (!met && gear != null)
            ShowGearPrice(line);

        line.Icon(met ? "check" : "lock", 26, met ? Look.Good : Look.MutedText);
    }

    void ShowGearPrice(SceneObject line)
    {
        var prices = D_Panel_EventCriteriaPopup.GearFor(shownEvent).GetPrice().GetPayablePrices();
        if (prices is [var price, ..])
            line.IconAmount(Utility.GetCurrencySprite(price.CType), Utility.FormatAmount(price.getValue), Font.Label);
    }

    (string Icon, string Words, bool? IsMet) DescribeNeed(EligibilityData needs, GearStaticData? gear)
    {
        if (needs.playerRank > 0)
            return ("experience", EventTexts.FormatRequiredRank(shownEvent), needs.PlayerHasRank);

        if (gear is null)
            return ("drone", "Event_AnyDrone", null);

        var words = LocalizationPlatform.FormatText(needs.IsForceSelection ? "Event_Only" : "Event_Needs", LocalizationPlatform.GetTranslatedText(gear.nameKey));
        return (gear is RudidStaticData ? "drone" : "loadout", words, gear.IsOwned);
    }

    void BuildStanding(SceneObject o)
    {
        if (shownEvent.Status != HV_LeagueStatus.UpComing)
        {
            var placeLine = AddLine(o, "Event_YourPlace", () => D_Panel_LeaderBoard.Open(shownEvent));
            placeLine.Text(EventTexts.FormatPlace(shownEvent), Font.Emphasis).Named("Place");
            if (shownEvent.RanksClimbed > 0)
                placeLine.Movement(shownEvent.RanksClimbed);

            placeLine.Icon("arrow-right", 24);
        }

        if ((shownEvent.Prize ?? shownEvent.rankRewards.FirstOrDefault()) is not { } prize)
            return;

        var worth = AddLine(o, GetPrizeLabel(), () => D_Panel_RewardScreen.Open(shownEvent));
        worth.Rewards(prize.rewards);
        worth.Icon("arrow-right", 24);
    }

    string GetPrizeLabel()
    {
        if (shownEvent.PlayerRanking is null)
            return "Event_BestPrize";

        return shownEvent.Status == HV_LeagueStatus.Completed ? "Event_YourPrize" : "Event_YourPrizeNow";
    }

    static SceneObject AddLine(SceneObject o, string label, Action open)
    {
        var line = o.EmptyButton(label).Height(60);
        line.Clicked = open;
        var row = line.Owner.Row(16).Fill().Pad(18, 0);
        row.Text(label, colour: Look.SecondaryText).Grow();
        return row;
    }

    void BuildButton(SceneObject o, EventEntryProcess entryProcess, bool isMain)
    {
        if (!EventMission.IsKnown(shownEvent))
            o.IconText("info", "Event_NewVersion").Wraps = true;
        else if (shownEvent.Status == HV_LeagueStatus.Completed)
        {
            if (EventManager.HasOwedPrize(shownEvent))
                o.Button("Event_InInbox", "inbox", key: Key.I).Height(72).Clicked = () => RUDID_PanelManager.GoToState(D_Panel_InboxScreen.Name);
        }
        else
        {
            var isIn = shownEvent.bIsSelected && (shownEvent.IsPaidOnce || shownEvent.modeData.Cost < 1);
            startButton = o.Button(isIn ? "Label_Continue" : "Label_Start", kind: isMain ? ButtonKind.Main : ButtonKind.Normal,
                key: isMain ? Key.Enter : Key.None).Named("Start").Height(72);
            startButton.Font = Font.PanelTitle;
            startButton.TakesFocusFirst = isMain;
            startButton.Usable = shownEvent.Status == HV_LeagueStatus.Started;
            if (!isIn && shownEvent.modeData.Cost > 0)
                startButton.IconAndAmount = (Utility.GetCurrencySprite(shownEvent.modeData.CurrencyType), Utility.FormatAmount(shownEvent.modeData.Cost));

            startButton.Clicked = () => entryProcess.Press(shownEvent);
        }
    }

    /// <summary>Shows anew what the event needs after a purchase. The payment comes before the goods, so this waits a frame.</summary>
    protected override void OnCreated() => Listen(MessageManagerScript.OnCurrencyAdjust, () => After(0, ShowNeeds));

    void ShowNeeds()
    {
        if (needsRow is null)
            return;

        Utility.DestroyTransformChild(needsRow);
        BuildNeeds(needsRow);
    }

    protected override void OnStarted()
    {
        if (time != null)
            Every(1, Tick);
    }

    void Tick()
    {
        time!.Value = EventTexts.FormatCountdown(shownEvent);
        if (wasClosed || !shownEvent.IsEntryClosed)
            return;

        wasClosed = true;
        time.Colour = Look.Amber;
    }
}
