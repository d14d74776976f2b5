namespace Kestrova;

/// <summary>Shows the season, and the player's place in it.</summary>
sealed class GlobalPanel : Component
{
    const float PhotoWidth = 900;
    const float FadeWidth = 700;

    EventData season = null!;
    Text time = null!;

    public static void Build(SceneObject o, EventData season)
    {
        var panel = o.Box("Panel").Fill();
        panel.Add<Plate>();
        var photo = panel.Box("Photo").Fill(2);
        var picture = photo.Picture($"Places/{PictureOf(season)}", Fit.Cover).Right(0).Top(0).Bottom(0).Width(PhotoWidth);
        picture.Radius = 3;
        picture.ShowBanner(season);
        photo.Gradient(Look.Panel, Look.Panel).Left(0).Top(0).Bottom(0).Right(PhotoWidth);   // without it, the photo's edge would be seen
        photo.Gradient(Look.Panel, Look.Panel.Alpha(0), across: true).Right(PhotoWidth - FadeWidth).Top(0).Bottom(0).Width(FadeWidth);

        var about = panel.Column(4, justify: Align.Centre).Left(32).Top(0).Bottom(0).Width(480);
        about.Text("Event_Season", Font.Label, Look.SecondaryText);
        about.Text(season.Name, Font.Title);
        var time = about.IconText("timer", EventTexts.FormatCountdown(season)).Named("Time");
        panel.Add<GlobalPanel>(globalPanel => { globalPanel.season = season; globalPanel.time = time; });

        ShowPlace(panel.Column(8, justify: Align.Centre).Left(540).Top(0).Bottom(0).Width(680), season);
        var buttons = panel.Column(12, justify: Align.Centre).Right(32).Top(0).Bottom(0).Width(300);
        buttons.Button("Event_Standings", "trophy", key: Key.B).Height(64).Clicked = () => D_Panel_LeaderBoard.Open(season);
        buttons.Button("Event_Prizes", "gift", key: Key.P).Height(64).Clicked = () => D_Panel_RewardScreen.Open(season);
    }

    /// <summary>The picture of a place, another one each month, since a season has no place of its own.</summary>
    static string PictureOf(EventData season)
    {
        var places = Resources.List("Places");
        var start = DateTime.UnixEpoch.AddSeconds(season.league!.startTimeStamp);
        return Path.GetFileNameWithoutExtension(places[(12 * start.Year + start.Month) % places.Count]);
    }

    static void ShowPlace(SceneObject o, EventData season)
    {
        var line = o.Row(16);
        if (season.PlayerRanking is not { } you)
        {
            line.Text("Event_FlyOnce", Font.Emphasis, Look.SecondaryText);
            return;
        }

        line.Text(EventTexts.FormatAmount(you.rank), Font.Title).Named("Place");
        line.Text(LocalizationPlatform.FormatText("Event_OfPilots", EventTexts.FormatAmount(season.PlayerCount)), Font.Label, Look.SecondaryText);
        line.Movement(season.RanksClimbed);
        NextPrize.Build(o, season);
        if (season.Prize is { } prize)
        {
            var prizeRow = o.Row(16);
            prizeRow.Text("Event_YourPrizeNow", Font.Label, Look.SecondaryText);
            prizeRow.Rewards(prize.rewards);
        }
    }

    protected override void OnStarted() => Every(1, Tick);

    void Tick() => time.Value = EventTexts.FormatCountdown(season);
}
