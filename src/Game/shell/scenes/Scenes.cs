namespace Kestrova;

/// The scenes around the missions.
[Templates]
static class Scenes
{
    const string Menu = "frontend_F", Title = "HalvernGamesPlugins/native_bg_image";

    /// The program starts here.
    static readonly Scene start = new("Start", () => new SceneObject("Permissions").Add<HVPermissionPlugin>());

    static readonly Scene bootstrap = new("bootstrap", () =>
    {
        var utils = new SceneObject("StaticUtils");
        utils.Add<MemoryManager>();
        var splash = new SceneObject("Splash").Screen().Hidden();
        splash.Picture(Title, Fit.Cover).Fill();
        new SceneObject("Loader").Add<Loader>(l =>
            (l.constantGameObject, l._SplashImageObj, l.nextSceneName, l.skipFTUE) = (utils, splash, Menu, true));
    });

    static readonly Scene loading = new("loading", () => D_panel_UGI_Loading.Build(new("Loading")));

    /// Between two starts of the game.
    static readonly Scene empty = new("Empty", () => { });

    static readonly Scene menu = new(Menu, () =>
    {
        new SceneObject("Screens").Add<Q_StateManager>();
        new SceneObject("Menu").Add<MenuManager>(m =>
        {
            m._camera = new SceneObject("Camera").Add<Camera>();
            m.HomeScreen = Background("HomeScreen");
            m.HangerScreen = Background("HangerScreen");
            m.MissionScreen = Background("MissionScreen");
        });
    });

    static SceneObject Background(string name)
    {
        var o = new SceneObject(name).Screen(order: -1);
        o.Picture(Title, Fit.Cover).Fill();
        return o;
    }
}
