/*
 * Builds the mission screen: mode tabs on top, a carousel with a page per tier, arrows and tier
 * tabs to move it, and a card with the details. Arrows and tier tabs both go through Turn, which
 * only glides the carousel. GetScelectCampaign says which page counts as selected, and ShowPlace
 * brings arrows and tabs in line with it. Pages, tier tabs and places in the carousel share one
 * index, so they must stay in the same order.
 */
namespace Kestrova;

[Templates]
partial class CanvasMissionScreen
{
    const float Gap = 24, Room = 1276;

    ScrollView maps = null!;
    bool isPlaced;
    Choice modes = null!, tiers = null!;
    SceneObject frontLineMark = null!;
    Button back = null!, on = null!;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<CanvasMissionScreen>(s => s.Title = "Label_Missions");
        o.Screen();
        o.Shade(Look.Void.Alpha(.8f), Look.Void.Alpha(.8f)).Fill();
        var page = o.Page();

        var modes = page.Tabs().At(48, 120);
        var frontLine = modes.Tab("Label_FrontLine", "objective");
        // Centred is looked up at the click, so the mode applies to the page selected then. It
        // also lets this handler be set before BuildMaps has made any pages.
        frontLine.Clicked += () => it.Centred.OnClickChallengeMode();
        it.frontLineMark = frontLine.Owner.Badge("!").Owner.Hidden();
        var story = modes.Tab("Label_Story", "missions");
        (story.Usable, it.modes) = (!MissionCampaign.IsStoryLocked, modes.Get<Choice>()!);
        story.Clicked += () => it.Centred.OnClickStoryMode();

        it.BuildMaps(page);

        var card = page.Panel().Right(48).Top(120).Width(556).Bottom(48).Pad(2, 2, 2, 26);
        card.Column(20).Grow().Add<MissionLeftPanel>();
        MissionRightPanel.Build(card.Column(16).Pad(26, 0));
    });

    MissionCampaign Centred => pages[GetScelectCampaign];

    void BuildMaps(SceneObject page)
    {
        missionCampaignList = Tiers();
        // Half of the room that a page leaves goes on either side, so the first and last page can
        // reach the middle too.
        var row = page.Box("Maps").At(0, 216).Size(Room, MissionCampaign.Size.Y).Carousel(Gap, snaps: true)
            .Pad((Room - MissionCampaign.Size.X) / 2, 0);
        maps = row.Scroll();
        // pages.Count is read before the page is added, so the pages are numbered from 0 in the
        // order of the dictionary.
        foreach (var (tier, missions) in missionCampaignList)
            pages.Add(MissionCampaign.Build(row, missions, tier, pages.Count));

        back = page.Button("", "arrow-left", ButtonKind.Quiet).At(12, 534).Size(64, 64);
        // Nothing here checks the range. ShowPlace keeps the index valid by disabling this arrow
        // on the first page and the other on the last.
        back.Clicked += () => Turn(GetScelectCampaign - 1);
        on = page.Button("", "arrow-right", ButtonKind.Quiet).At(Room - 76, 534).Size(64, 64);
        on.Clicked += () => Turn(GetScelectCampaign + 1);

        var places = page.Tabs().At(108, 940).Size(MissionCampaign.Size.X, 64).Even();
        // Goes through the same dictionary as the pages, which makes a tab's index fit Turn.
        // Locked tiers get a tab as well, with a lock on it.
        foreach (var tier in missionCampaignList.Keys)
            places.Tab(PersistentDataManager.GetTierName((int)tier), MissionCampaign.IsUnlocked(tier) ? null : "lock");
        tiers = places.Get<Choice>()!;
        tiers.Changed += Turn;
    }

    /// <summary>
    /// A step is a page and its gap. Nearest divides by one step and rounds, so an offset of 1.4
    /// steps gives page 1 and 1.6 gives page 2.
    /// </summary>
    static Vector2 PlaceOf(int index) => new(index * (MissionCampaign.Size.X + Gap), 0);
    int Nearest => (int)MathF.Round(maps.Offset.X / PlaceOf(1).X);

    /// Brings a page to the middle.
    void Turn(int index) => maps.GlideTo(PlaceOf(index));

    /// Shows a player of the story where he can earn more.
    public void CallIMThreatMissionCTA(bool flag) => frontLineMark.Active = flag && PersistentDataManager.gameMode == GameMode.StoryMode;

    void ShowPlace()
    {
        (back.Usable, on.Usable) = (GetScelectCampaign > 0, GetScelectCampaign < pages.Count - 1);
        tiers.Chosen = GetScelectCampaign;
        modes.Chosen = PersistentDataManager.gameMode == GameMode.StoryMode ? 1 : 0;
        // This can only take the mark away, when the mode is no longer the story.
        // CallIMThreatMissionCTA is what turns it on.
        frontLineMark.Active &= modes.Chosen == 1;
    }
}
