namespace Kestrova;

[InitializedAtStart]
partial class CanvasMissionScreen
{
    const float Gap = 24;
    const float MapsWidth = 1276;
    const float MapTop = 216;
    const float MapBottom = 164;

    ScrollView maps = null!;
    bool isPlaced;   // the maps stand at the current page; from then on, scrolling chooses the page
    RadioGroup modes = null!;
    RadioGroup tiers = null!;
    SceneObject frontLineTabBadge = null!;
    Button previousButton = null!;
    Button nextButton = null!;
    RudidRepairPanel repair = null!;

    /// <summary>An invisible cover that keeps clicks from the screen while it moves on by itself. It has nothing to do with physics.</summary>
    SceneObject m_missionPanelCollider = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<CanvasMissionScreen>(s => s.Title = "Label_Missions");
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.84f), Look.NearBlack.Alpha(0.94f)).Fill();
        var page = o.Page();
        screen.m_missionPanelCollider = o.Box("Blocker").Fill().Add<Canvas>(c =>
        {
            c.Order = 2;
            c.IsModal = true;
        }).Owner.Hidden();
        screen.BuildModes(page.Tabs().At(Look.Margin, 120));
        screen.repair = RudidRepairPanel.Build(page.Column(gap: 0).Left(708).Top(122).Width(460));
        screen.ShowRepair();
        screen.BuildMaps(page);

        var card = page.Panel().Right(Look.Margin).Top(120).Width(556).Bottom(Look.Margin).Pad(2, 2, 2, 26);
        MissionLeftPanel.Build(card.Column(gap: 0).Grow());         // above: chooses a mission
        MissionRightPanel.Build(card.Column(gap: 10).Pad(26, 0));   // below: starts it
    });

    MissionCampaign CentredPage => pages[GetScelectCampaign];

    void BuildModes(SceneObject tabs)
    {
        modes = tabs.Get<RadioGroup>()!;
        var frontLine = tabs.Tab("Label_FrontLine", "objective");
        frontLine.Key = Key.Digit1;
        frontLine.Clicked = () => CentredPage.OnClickChallengeMode();
        frontLineTabBadge = frontLine.Owner.Badge("!").Owner.Hidden();

        var isLocked = MissionCampaign.IsStoryLocked;
        var story = tabs.Tab("Label_Story", isLocked ? "lock" : "zombie");
        story.Key = Key.Digit2;
        story.Clicked = () => CentredPage.OnClickStoryMode();
        story.Usable = !isLocked;
        story.Tip = isLocked ? "Label_StoryLocked" : null;
        if (Progress.FtueSaveState == eFTUE_SAVE_STATE.First_Living_Hell)   // the lesson finds them by these names
        {
            tabs.Name = "Ftue_StoryMode";
            story.Owner.Name = "Ftue_StoryModeBtn";
        }
    }

    /// <summary>Shows the current drone's repair. The advice may have switched drones.</summary>
    void ShowRepair() => repair.OnSetRudidRepairData(PersistentDataManager.GetSelectedRudid());

    void BuildMaps(SceneObject page)
    {
        missionCampaignList = GroupMissionsByTier();
        var width = MissionCampaign.PageSize.X;
        var sideWidth = (MapsWidth - MissionCampaign.PageSize.X) / 2;
        var mapsBox = page.Box("Maps").Left(0).Top(MapTop).Width(MapsWidth).Bottom(MapBottom);
        var row = mapsBox.Carousel(Gap, snaps: true).Pad(sideWidth, 0);
        maps = row.Scroll();
        maps.Scrolled = UpdatePageDistances;
        foreach (var tier in missionCampaignList.Keys)
            pages.Add(MissionCampaign.Build(row, tier, pages.Count));

        UpdatePageDistances();

        previousButton = mapsBox.Button("", "arrow-left", ButtonKind.Bare, Key.PageUp).Left(0).Size(sideWidth - Gap, 200);
        previousButton.Clicked += () => ScrollToPage(GetScelectCampaign - 1);
        previousButton.Tip = "Label_Chapter";
        nextButton = mapsBox.Button("", "arrow-right", ButtonKind.Bare, Key.PageDown).Right(0).Size(sideWidth - Gap, 200);
        nextButton.Clicked += () => ScrollToPage(GetScelectCampaign + 1);
        nextButton.Tip = "Label_Chapter";
        MaxoutOfferMissionScreen.Build(mapsBox).Right(sideWidth + 16).Bottom(12).Height(52);

        var chapters = page.Tabs().Left(sideWidth).Bottom(76).Size(width, 64).Even();
        foreach (var tier in missionCampaignList.Keys)
            chapters.Tab(PersistentDataManager.GetTierName((int)tier));

        tiers = chapters.Get<RadioGroup>()!;
        tiers.Changed += ScrollToPage;
    }

    static Vector2 GetPageOffset(int index) => new(index * (MissionCampaign.PageSize.X + Gap), 0);

    /// <summary>The scroll position, in pages.</summary>
    float PagePosition => maps.Offset.X / GetPageOffset(1).X;
    int NearestIndex => (int)MathF.Round(PagePosition);

    /// <summary>Brings a page to the middle.</summary>
    void ScrollToPage(int index) => maps.GlideTo(GetPageOffset(index));

    public void ScrollToPage(eCampaignType tier) => ScrollToPage(pages.FindIndex(page => page.tier == tier));

    void UpdatePageDistances() => pages.ForEach(page => page.PageDistance = page.CampaignIndex - PagePosition);

    /// <summary>Marks the tab of the front line, where players of the story can earn more.</summary>
    public void CallIMThreatMissionCTA(bool isMarked) =>
        frontLineTabBadge.Active = isMarked && PersistentDataManager.gameMode == GameMode.StoryMode;

    void UpdateNavigation()
    {
        previousButton.Owner.Active = GetScelectCampaign > 0;
        nextButton.Owner.Active = GetScelectCampaign < pages.Count - 1;
        tiers.Chosen = GetScelectCampaign;
        foreach (var (page, tab) in pages.Zip(tiers.Owner.Children))
            tab.Get<Button>()!.Icon = GetTabIcon(page.tier);

        var isStory = PersistentDataManager.gameMode == GameMode.StoryMode;
        modes.Chosen = isStory ? 1 : 0;
        if (!isStory)
            frontLineTabBadge.Active = false;
    }

    string? GetTabIcon(eCampaignType tier)
    {
        if (!MissionCampaign.IsUnlocked(tier))
            return "lock";

        return missionCampaignList[tier].TrueForAll(mission => mission.IsWon()) ? "check" : null;
    }

    /// <summary>Lifts the object with this name above the dimming of a lesson, or puts it back.</summary>
    static void ChangeLayer(bool isLifted, string objName) =>
        Scene.Find(o => o.Name == objName)?.Get<Canvas>()?.Layer = isLifted ? 2 : 0;
}
