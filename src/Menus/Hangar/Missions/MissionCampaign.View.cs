namespace Kestrova;

partial class MissionCampaign
{
    /// <summary>The page's size in a window of 16:9. In a taller window the page is higher.</summary>
    public static readonly Vector2 PageSize = new(1060, 700);

    /// <summary>The part of its size that a page beside the middle loses.</summary>
    const float SidePageShrink = 0.115f;

    SceneObject marks = null!;
    SceneObject lockOverlay = null!;
    CanvasGroup contents = null!;
    CanvasGroup shadow = null!;
    MissionRoute route = null!;
    MissionSelectionScript progressBar = null!;
    Text closedText = null!;
    Button requirementsButton = null!;

    /// <summary>The map of a tier. After the last victory of both modes, it's a picture of the free land.</summary>
    public static string MapOf(eCampaignType tier) => $"Maps/{tier}{(IsCampaignWon ? "_Free" : "")}";

    static bool IsCampaignWon => CampaignProgress.Missions.GroupBy(mission => mission.missionMode)
        .All(series => series.MaxBy(mission => (mission.eTierNumber, mission.missionPosition))!.IsWon());

    public static MissionCampaign Build(SceneObject pages, eCampaignType tier, int index)
    {
        var page = pages.Box($"{tier}").Width(PageSize.X);
        var campaign = page.Add<MissionCampaign>(made => made.OnInitalize(tier, index));
        page.Plate(PlateKind.Plain, Look.Line).Fill();
        page.Picture(MapOf(tier), Fit.Cover).Fill(1.5f);
        campaign.shadow = page.Gradient(Look.NearBlack.Alpha(0.55f), Look.NearBlack.Alpha(0.55f)).Fill().Owner.Add<CanvasGroup>();

        var contents = page.Box("Contents").Fill(1.5f);
        campaign.contents = contents.Add<CanvasGroup>();
        campaign.BuildMap(contents.Box("Map").Fill());
        campaign.BuildLock(contents.Box("Closed").Fill());
        contents.Gradient(Look.NearBlack.Alpha(0.85f), Look.NearBlack.Alpha(0)).Left(0).Top(0).Right(0).Height(150);
        contents.Text(PersistentDataManager.GetTierName((int)tier), Font.Title).Left(30).Top(12);
        contents.Text($"{tier}", Font.Label, Look.SecondaryText).Left(30).Top(72);
        campaign.progressBar = MissionSelectionScript.Build(contents).Right(30).Top(28).Width(280);

        campaign.RefreshCampgine();
        campaign.ShowMissions(PersistentDataManager.gameMode);
        return campaign;
    }

    void BuildMap(SceneObject map)
    {
        map.Get<Rectangle>()!.IsNeverMirrored = true;
        route = map.Box("Route").Fill().Add<MissionRoute>();
        marks = map.Box("Marks").Fill();
    }

    void BuildLock(SceneObject o)
    {
        lockOverlay = o;
        o.Gradient(Look.NearBlack.Alpha(0.72f), Look.NearBlack.Alpha(0.72f)).Fill();
        var lockColumn = o.Column(12, Align.Centre);
        lockColumn.Icon("lock", 64, Look.SecondaryText);
        closedText = lockColumn.Text("", Font.PanelTitle);
        requirementsButton = lockColumn.Button("Label_WhatIsMissing", key: Key.Enter);
        requirementsButton.Clicked = () => TierLockPopUpScript.Open(ChallengeModeMissions[0]);
    }

    protected override void OnCreated() => Listen(MessageManagerScript.NewSelectedMissionEventList, Mark);

    /// <summary>The distance from the middle, in pages. A page beside the middle shows only the land, and can't be used.</summary>
    public float PageDistance
    {
        set
        {
            var distance = MathF.Min(1, MathF.Abs(value));
            contents.Alpha = 1 - distance;
            contents.Usable = distance < 0.5f;
            shadow.Alpha = distance;
            Owner.Pivot(value < 0 ? 1 : 0, 0.5f).LocalScale = new(1 - SidePageShrink * distance);
        }
    }

    /// <summary>Shows whether the tier is open, or still to come with a newer version of the game.</summary>
    public void RefreshCampgine()
    {
        lockOverlay.Active = !IsUnlocked(tier);
        marks.Parent!.Active = !lockOverlay.Active;
        var isToCome = PersistentDataManager.playerData!.ISNextToTierMissions   // the player has won all there is
            || !StoryModeMissions.Concat(ChallengeModeMissions).Any(mission => mission.IsInThisVersion());
        requirementsButton.Owner.Active = !isToCome;
        closedText.Value = isToCome ? "Label_ComingSoon" : "Lable_TierLockMsg";
    }

    void ShowMissions(GameMode mode)
    {
        var missions = MissionsOf(mode);
        var places = MissionPlaces.GetPlaces(missions.Count, tier, mode);
        var viewableCount = MissionLeftPanel.CountViewable(missions);
        Utility.DestroyTransformChild(marks);
        foreach (var (index, mission) in missions.Index())
        {
            var isViewable = index < viewableCount;
            var tip = isViewable ? null : mission.nameKey;
            var mark = marks.Box(mission.pk).Size(MissionMark.Size, MissionMark.Size).Add<MissionMark>(m =>
            {
                m.Number = index + 1;
                m.Usable = isViewable;
                m.Tip = mission.IsInThisVersion() ? tip : "Label_Soon";
                m.IsOpen = isViewable && mission.IsOpen();
                m.IsWon = mission.IsWon();
                m.IsInThisVersion = mission.IsInThisVersion();
            });
            mark.Rect.AnchorMax = places[index];
            mark.Rect.AnchorMin = places[index];
            mark.Clicked += () => UISnap.OnMoveNextScreen.Raise(index);   // selects this mission
        }

        route.Places = places;
        route.Names = [.. missions.Take(viewableCount).Select(mission => mission.nameKey)];
        route.Chosen = -1;
        progressBar.UpdateMissionData(missions);
    }

    void Mark(MissionStaticData mission)
    {
        route.Chosen = Array.IndexOf(route.Names, mission.nameKey);
        foreach (var mark in marks.Children)
            mark.Get<MissionMark>()!.IsSelected = mark.Name == mission.pk;
    }
}
