namespace Kestrova;

/// <summary>A page for each other game of the maker, with its picture and the way to it.</summary>
[InitializedAtStart]
public sealed class MoreGameScreen : Q_Panel
{
    public const string Name = "MoreGameScreen_UGUI";

    const float Width = 1824;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        o.Add<MoreGameScreen>(s => s.Title = "Label_MoreGames");
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.84f), Look.NearBlack.Alpha(0.94f)).Fill();
        var container = o.Page().Box("Games").Left(Look.Margin).Right(Look.Margin).Top(Look.HeaderHeight + Look.Gap).Bottom(Look.Margin + Look.Gap);
        var pages = container.Carousel();
        var games = MoreGameController.Instance.Shown;
        foreach (var game in games)
        {
            var page = pages.EmptyButton(game.m_GameName, ButtonKind.Card).Width(Width);
            page.Clicked = () => Screen.OpenPage(game.m_GooglePlayStoreLink);
            UGUI.DownloadTexture(game.m_ImageURL, page.Owner.Box("Picture").Fill(2).Add<Image>(i => i.Fit = Fit.Cover));
        }

        var marks = container.PageMarks(games.Count > 1 ? games.Count : 0).Bottom(-Look.Gap);
        pages.Scroll().Owner.Add<SnapControll>(snap =>
        {
            snap.OnCenterIndex = index => marks.Chosen = index;
            snap.Setup();
        });
    });
}
