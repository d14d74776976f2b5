namespace Kestrova;

partial class MissionCampaign
{
    public static readonly Vector2 Size = new(1060, 700);

    SceneObject marks = null!, closed = null!;
    MissionRoute route = null!;
    Text progress = null!;
    Bar bar = null!;
    Text closedText = null!;

    public static MissionCampaign Build(SceneObject pages, List<MissionStaticData> missions, eCampaignType tier, int index)
    {
        var page = pages.Box($"{tier}").Size(Size.X, Size.Y);
        page.Get<Rectangle>()!.KeepsSides = true;
        page.Picture($"Maps/{tier}", Fit.Cover).Fill();
        page.Shade(Look.Void.Alpha(.82f), Look.Void.Alpha(0)).Left(0).Top(0).Right(0).Height(150);
        page.Text(PersistentDataManager.GetTierName((int)tier), Font.Name).Left(32).Top(24);
        page.Text($"{tier}", Font.Value, Look.Text2).Left(32).Top(82);

        var it = page.Add<MissionCampaign>();
        it.progress = page.Text("", Font.Value, align: Align.End).Right(32).Top(28).Width(400);
        it.bar = page.Bar(BarKind.Progress, 0).Right(32).Top(72).Size(220, 14);
        it.route = page.Box("Route").Fill().Add<MissionRoute>();
        it.marks = page.Box("Marks").Fill();
        it.closed = page.Box("Closed").Fill();
        it.closed.Shade(Look.Void.Alpha(.7f), Look.Void.Alpha(.7f)).Fill();
        var why = it.closed.Column(12, Align.Centre);
        why.Icon("lock", 64, Look.Text2);
        it.closedText = why.Text("", Font.PanelTitle);

        it.OnInitalize(missions, tier, index);
        it.RefreshCampgine();
        it.ShowMissions(it.ChallengeModeMissions);
        return it;
    }

    protected override void OnCreated() => Listen(MessageManagerScript.NewSelectedMissionEventList, Mark);

    /// Shows whether the tier is open, or still to come with a newer version of the game.
    public void RefreshCampgine()
    {
        closed.Active = !IsUnlocked(tier);
        closedText.Value = PersistentDataManager.playerData!.ISNextToTierMissions ? "Label_ComingSoon" : "Lable_TierLockMsg";
    }

    void ShowMissions(List<MissionStaticData> missions)
    {
        Utility.DestroyTransformChild(marks);
        var places = MissionRoute.Wind(missions.Count, (int)tier, Size);
        var (open, won) = (MissionLeftPanel.CountReachable(missions), missions.Count(mission => PersistentDataManager.CheckMissionComplted(mission)));
        for (var i = 0; i < missions.Count; i++)
        {
            var (index, mission) = (i, missions[i]);
            var mark = marks.Box(mission.pk).At(places[i].X - 26, places[i].Y - 26).Size(52, 52).Add<MissionMark>(m =>
            {
                (m.Number, m.Usable, m.Tip) = (index + 1, index < open, mission.nameKey);
                (m.IsOpen, m.IsWon) = (index < open, PersistentDataManager.CheckMissionComplted(mission));
            });
            mark.Clicked += () => UISnap.OnMoveNextScreen.Raise(index);
        }
        (route.Places, route.Reached) = (places, open - 1);
        progress.Value = string.Format(LocalizationPlatform.GetTranslatedText("L_Completed"), won, missions.Count);
        (bar.Value, bar.Segments) = (missions.Count == 0 ? 0 : (float)won / missions.Count, missions.Count);
    }

    void Mark(MissionStaticData mission)
    {
        foreach (var mark in marks.Children)
            mark.Get<MissionMark>()!.IsShown = mark.Name == mission.pk;
    }
}
