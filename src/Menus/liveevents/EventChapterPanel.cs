using SkiaSharp;

namespace Kestrova;

/// <summary>One event: its place, what it asks and pays, where the player stands, and the way in.</summary>
sealed class EventChapterPanel : Component
{
    const float Width = 592;
    const float PhotoHeight = 300;

    EventData shown = null!;
    Text time = null!;
    SceneObject? needs;
    bool wasClosed;
    Button? start;

    public static void Build(SceneObject row, EventData liveEvent, EventEntry entry, bool isMain)
    {
        var card = row.Panel().Named(liveEvent.modeData.EventConfig is { Length: > 0 } name ? name : liveEvent.league!.id).Width(Width).Pad(2, 2, 2, 20);
        card.Add<EventChapterPanel>(panel =>
        {
            panel.shown = liveEvent;
            panel.BuildPhoto(card);
            var details = card.Column(10).Grow().Pad(22, 0);
            panel.BuildFacts(details);
            panel.BuildStanding(details);
            details.Gap();
            panel.BuildButton(details, entry, isMain);
        });
    }

    void BuildPhoto(SceneObject card)
    {
        var photo = card.Photo($"Places/{shown.modeData.bgName}", shown.Name, PhotoHeight);
        var picture = photo.Children[0].Get<Image>()!;
        picture.ShowBanner(shown);
        if (shown.Status != HV_LeagueStatus.Started)
            picture.Colour = SKColors.White.Alpha(0.5f);

        var (word, colour) = shown.Status switch
        {
            HV_LeagueStatus.Started => ("Event_Running", Look.Good),
            HV_LeagueStatus.UpComing => ("Event_Coming", Look.Control),
            _ => ("Event_Over", Look.Control),
        };
        var tag = photo.Row(0).Named("Tag").Left(16).Top(16).Height(32);
        tag.Pad(12, 0).Add<Plate>(plate => { plate.Kind = PlateKind.Plain; plate.Colour = colour; });
        tag.Text(word, Font.Small, colour == Look.Good ? Look.Ink : Look.Text);
        if (shown.Status != HV_LeagueStatus.Completed)
            time = photo.Remark("timer", EventTexts.FormatNextTime(shown));

        if (!EventMission.IsKnown(shown))
            return;

        var info = photo.Button("", "info").Named("Info").Right(14).Bottom(14).Size(52, 52);
        info.Tip = "Label_Briefing";
        info.Clicked = () =>
        {
            EventMission.Enter(shown);
            EventMission.ShowBriefing(shown, mayStart: false);
        };
    }

    void BuildFacts(SceneObject o)
    {
        o.Fact("objective", shown.modeData.MissionSummary, Look.Amber, Font.Label, Look.Text).Wraps = true;
        if (shown is { Status: HV_LeagueStatus.Completed, RankedBoard.gameScores.global: [var winner, ..] })
            o.Fact("trophy", EventTexts.FormatText("Event_WonBy", LeaderBoardProfile.NameOf(winner), EventTexts.Amount(winner.score)));
        else
        {
            needs = o.Row(10).Named("Needs");
            BuildNeeds(needs);
        }
    }

    /// <summary>Shows one thing that the event asks for: a rank, or else a drone, or else a weapon.</summary>
    void BuildNeeds(SceneObject line)
    {
        var needs = shown.eligibilityData;
        var gear = needs.playerRank > 0 ? null : needs.Drone as GearStaticData ?? needs.Weapons.FirstOrDefault();
        var (icon, words, isMet) = DescribeNeed(needs, gear);
        line.Icon(icon, 28, Look.Text2);
        line.Text(words, colour: Look.Text2).Grow();
        if (isMet == false && gear != null && D_Panel_EventCriteriaPopup.GearFor(shown).Price().Payable() is [var price, ..])
            line.Price(Utility.GetCurrencySprite(price.CType), Utility.Amount(price.getValue), Font.Label);

        if (isMet is { } met)
            line.Icon(met ? "check" : "lock", 26, met ? Look.Good : Look.Text3);
    }

    (string Icon, string Words, bool? IsMet) DescribeNeed(EligibilityData needs, GearStaticData? gear)
    {
        if (needs.playerRank > 0)
            return ("experience", EventTexts.NeedsRank(shown), needs.HasRank);

        if (gear is null)
            return ("drone", "Event_AnyDrone", null);

        var words = EventTexts.FormatText(needs.IsForceSelection ? "Event_Only" : "Event_Needs", LocalizationPlatform.GetTranslatedText(gear.nameKey));
        return (gear is RudidStaticData ? "drone" : "loadout", words, gear.IsOwned);
    }

    void BuildStanding(SceneObject o)
    {
        if (shown.Status != HV_LeagueStatus.UpComing)
        {
            var placeLine = Line(o, "Event_YourPlace", () => D_Panel_LeaderBoard.Open(shown));
            placeLine.Text(EventTexts.PlaceOf(shown), Font.Value).Named("Place");
            if (shown.RanksClimbed > 0)
                placeLine.Movement(shown.RanksClimbed);

            placeLine.Icon("arrow-right", 24);
        }

        if ((shown.Prize ?? shown.rankRewards.FirstOrDefault()) is not { } prize)
            return;

        var worth = Line(o, GetPrizeLabel(), () => D_Panel_RewardScreen.Open(shown));
        worth.Rewards(prize.rewards);
        worth.Icon("arrow-right", 24);
    }

    string GetPrizeLabel()
    {
        if (shown.PlayerEntry is null)
            return "Event_BestPrize";

        return shown.Status == HV_LeagueStatus.Completed ? "Event_YourPrize" : "Event_YourPrizeNow";
    }

    static SceneObject Line(SceneObject o, string label, Action open)
    {
        var line = o.Tile(label).Height(60);
        line.Clicked = open;
        var row = line.Owner.Row(16).Fill().Pad(18, 0);
        row.Text(label, colour: Look.Text2).Grow();
        return row;
    }

    void BuildButton(SceneObject o, EventEntry entry, bool isMain)
    {
        if (!EventMission.IsKnown(shown))
            o.Fact("info", "Event_NewVersion").Wraps = true;
        else if (shown.Status == HV_LeagueStatus.Completed)
        {
            if (EventManager.IsOwed(shown))
                o.Button("Event_InInbox", "inbox", key: Key.I).Height(72).Clicked = () => RUDID_PanelManager.GoToState(D_Panel_InboxScreen.Name);
        }
        else
        {
            var isIn = shown.bIsSelected && (shown.IsPaidOnce || shown.modeData.Cost < 1);
            start = o.Button(isIn ? "Label_Continue" : "Label_Start", kind: isMain ? ButtonKind.Main : ButtonKind.Normal,
                key: isMain ? Key.Enter : Key.None).Named("Start").Height(72);
            start.Font = Font.PanelTitle;
            start.TakesFocusFirst = isMain;
            start.Usable = shown.Status == HV_LeagueStatus.Started;
            if (!isIn && shown.modeData.Cost > 0)
                start.Price = (Utility.GetCurrencySprite(shown.modeData.CurrencyType), Utility.Amount(shown.modeData.Cost));

            start.Clicked = () => entry.Press(shown);
        }
    }

    /// <summary>Shows anew what the event needs after a purchase. The payment comes before the goods, so this waits a frame.</summary>
    protected override void OnCreated() => Listen(MessageManagerScript.OnCurrencyAdjust, () => After(0, ShowNeeds));

    void ShowNeeds()
    {
        if (needs is null)
            return;

        Utility.DestroyTransformChild(needs);
        BuildNeeds(needs);
    }

    protected override void OnStarted()
    {
        if (time != null)
            Every(1, Tick);
    }

    void Tick()
    {
        time.Value = EventTexts.FormatNextTime(shown);
        if (wasClosed || !shown.IsEntryClosed)
            return;

        wasClosed = true;
        time.Colour = Look.Amber;
    }
}
