/*
 * Draws the chosen background: a picture, gradients that darken its lower part, the mission's
 * place and name if the next scene belongs to one, and a tip. Show reads the next scene and place
 * from the preferences, so it must run before the loading steps clear them.
 */
namespace Kestrova;

[InitializedAtStart]
partial class D_panel_UGI_Loading
{
    const string TitlePicture = "HalvernGamesPlugins/native_bg_image";
    const float Margin = 2 * Look.Margin;

    static readonly Scene scene = new("loading", () => new SceneObject("Loading").Add<D_panel_UGI_Loading>());

    void Show(LoadingBackgrounds background)
    {
        var o = Owner.Screen();
        o.Picture(GetPicturePath(background), Fit.Cover).Fill();
        // Reaches 0.8 at a height of 360, where the next gradient starts with 0.8, so no edge
        // shows between them.
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.8f)).Left(0).Right(0).Bottom(360).Height(320);
        o.Gradient(Look.NearBlack.Alpha(0.8f), Look.NearBlack.Alpha(0.96f)).Left(0).Right(0).Bottom(0).Height(360);
        var words = o.Column(20).Left(Margin).Bottom(Margin).Width(1200);
        if (StaticDataFinder.GetMission(Prefs.GetText(LoadingScene.NextSceneKey)) is { } mission)
        {
            var heading = words.Column(gap: 0);
            heading.Text(D_Panel_IngameMissionInfo.GetLocationText(mission), Font.PanelTitle, Look.Amber);
            heading.Text(mission.nameKey, Font.Huge);
            words.Hairline();
        }

        var tip = words.Row(20, Align.Start);
        tip.Icon("info", 36, Look.Amber);
        var lines = tip.Column(4).Grow();
        lines.Text(background.titleKey, Font.PanelTitle);
        lines.Paragraph(background.name == "" ? background.bodyKey
            : LocalizationPlatform.FormatText(background.bodyKey, background.name)).Font = Font.PanelTitle with { Weight = Weight.Regular };
    }

    /// <summary>
    /// The background's own sprite comes first, then a picture of the place to be loaded, and the
    /// title picture if that place has none.
    /// </summary>
    static string GetPicturePath(LoadingBackgrounds background)
    {
        if (background.spriteName != "")
            return $"Loading/{background.spriteName}";

        var placePath = $"Places/{Prefs.GetText(LoadingScene.NextPlaceKey)}";
        return Resources.Picture(placePath) != null ? placePath : TitlePicture;
    }
}
