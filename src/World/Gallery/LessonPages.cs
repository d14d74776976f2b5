namespace Kestrova.World;

/// <summary>A lesson in a menu and one in battle.</summary>
[InitializedAtStart]
static class LessonPages
{
    static readonly Scene menu = new("Gallery/lesson-menu", () =>
    {
        LoadCatalogueAndTexts();
        HomePage.Show();
        new SceneObject("Opener").Add<Opener>();
    });

    static readonly Scene battle = new("Gallery/lesson-battle", () =>
    {
        LoadCatalogueAndTexts();
        var hud = new SceneObject("Hud").OverlayCanvas();
        hud.Box("Reticle").Add<Reticle>();
        KeyLesson.Show(hud, "Label_Ftue11", MouseMove.Hold, "Label_FtueHold", [Key.Space], hud.Destroy);
    });

    /// <summary>Reads the catalogue and all texts, which the game does before its first menu.</summary>
    internal static void LoadCatalogueAndTexts()
    {
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
    }

    /// <summary>Begins the lesson once the menu stands.</summary>
    sealed class Opener : Component
    {
        protected override void OnStarted()
        {
            var light = Spotlight.Create(Scene.Find(o => o.Name == "Hangar" && o.Get<Button>() != null)!.Get<Button>()!);
            Speech.Show(light, CrewMember.All[0], "Label_Ftue5", PlateSide.Above, hasArrow: true).AddPlainButton("Label_FtueSkip", Key.Escape, light.Owner.Destroy);
        }
    }
}
