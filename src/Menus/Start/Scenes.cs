namespace Kestrova;

/// <summary>The scenes around the missions.</summary>
[InitializedAtStart]
static class Scenes
{
    const string MenuSceneName = "frontend_F";

    /// <summary>The screens after a match. They have no header, and the back button never leads to them.</summary>
    static string[] AfterMatches => [.. new[] { eScreen.Result, eScreen.Rewards, eScreen.WagerRewards }.Select(PVP_MultiplayerData.GetScreenName)];

    /// <summary>The program starts here.</summary>
    static readonly Scene start = new("Start", () => new SceneObject("Permissions").Add<HVPermissionPlugin>());

    static readonly Scene bootstrap = new("bootstrap", () =>
    {
        var utils = new SceneObject("StaticUtils");
        utils.Add<MemoryManager>();
        utils.Add<QualityCheck>();
        AudioManagerScript.Init();
        StatManagerScript.Init();
        var splash = TitleScreen.AddGameTitle(TitleScreen.CreatePicture()).Hidden();
        new SceneObject("Loader").Add<Loader>(l =>
            {
                l.constantGameObject = utils;
                l._SplashImageObj = splash;
                l.nextSceneName = MenuSceneName;
            });
    });

    static readonly Scene menu = new(MenuSceneName, () =>
    {
        AudioManagerScript.Init();
        new SceneObject("Teacher").Add<FtueManager>(lessons => lessons.IsConditionMet = fact => LessonFacts.All[fact]());
        new SceneObject("Screens").Add<Q_StateManager>(s =>
        {
            s.mainState = RUDID_PanelManager.HomeScreenName;
            s.BackButtonDefault = RUDID_PanelManager.HomeScreenName;
            s.backButtonExceptions = AfterMatches;

            // The header stays over all screens but these exceptions. The back button may lead to one of them, the one-time offer.
            s.UIconstantPrefab = CanvasMenuMain.Name;
            s.UIConstantsExceptions = [.. AfterMatches, PVP_MultiplayerData.GetScreenName(eScreen.OTOScreen)];
        });
        new SceneObject("Matches").Add<PhotonManager>().Owner.Add<PhotonConnectionHandler>();   // goes along into the match
        var title = TitleScreen.CreatePicture();
        var hangar = BuildHangar() ?? title;
        new SceneObject("Menu").Add<MenuManager>(m =>
        {
            m.HomeScreen = hangar;   // the background, not the screen
            m.HangerScreen = hangar;
            m.MissionScreen = title;
            m._camera = hangar.GetBelow<Camera>(inactiveToo: true);
        });
    });

    /// <summary>A plain view of drones and their numbers, for those who tune them.</summary>
    static readonly Scene drones = new("Gallery/drone-select", BuildSelectScene<CanvasMenuRudidSelect, RudidLeftPanel>);

    /// <summary>A plain view of weapons and their numbers, for those who tune them.</summary>
    static readonly Scene weapons = new("Gallery/weapon-select", BuildSelectScene<CanvasMenuWeaponSelect, WeaponLeftpanel>);

    static void BuildSelectScene<TCanvas, TDetails>()
        where TCanvas : CanvasMenuSelect, new() where TDetails : BuyEquipedUpgrade, new()
    {
        if (PersistentDataManager.playerData is null)
            MissionStart.LoadProgress();

        new SceneObject("Popups").Add<Q_StateManager>();
        BuildHangar();
        var panel = new SceneObject("Select").Screen().Panel().AtRight().Bottom(Look.Margin);
        new SceneObject("Canvas").Add<TCanvas>(c => c.Details = panel.Add<TDetails>(details => details.Build()));
    }

    /// <summary>Builds the hangar, with the place where drones and weapons are shown.</summary>
    static SceneObject? BuildHangar()
    {
        var hangar = Resources.Template("Places/Hangar")?.New();
        hangar?.Add<RudidWeaponManager>(m => m._Base = hangar.Child("Base"));
        return hangar;
    }
}
