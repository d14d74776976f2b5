namespace Kestrova;

[Templates]
partial class D_panel_UGI_Loading
{
    const string Title = "HalvernGamesPlugins/native_bg_image";

    static readonly Scene scene = new("loading", () => new SceneObject("Loading").Add<D_panel_UGI_Loading>());

    void Show(LoadingBackgrounds what)
    {
        var (place, o) = ($"Places/{Prefs.GetText(Loader.ArtLevel)}", Owner.Screen());
        var picture = what.spriteName != "" ? $"Loading/{what.spriteName}" : Resources.Picture(place) != null ? place : Title;
        o.Picture(picture, Fit.Cover).Fill();
        o.Shade(Look.Void.Alpha(0), Look.Void.Alpha(.92f)).Left(0).Right(0).Bottom(0).Height(520);
        var words = o.Column(12).Left(Look.Margin * 2).Bottom(Look.Margin * 2).Width(1100);
        words.Text(what.titleKey, Font.Title);
        words.Paragraph(what.bodyKey, Look.Text).Font = Font.PanelTitle with { Weight = Weight.Regular };
    }
}
