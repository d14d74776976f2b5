/*
 * Builds the results screen and hands its parts to the component's fields, which OnStarted and
 * OnFrame rely on. The end band and the page lie over the same backdrop and both start hidden;
 * ShowResults brings on first the one, then the other.
 */
namespace Kestrova;

[InitializedAtStart]
partial class CanvasHUDResultsMain
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var results = o.Add<CanvasHUDResultsMain>();
        o.Screen();
        o.Box("Backdrop").Fill().Add<Backdrop>(b => b.DimOpacity = 0.74f);
        results.canvasEnd = o.Box("End").Fill().Hidden().Add<CanvasHUDResultsEnd>();
        // While the page is inactive, OnFrame takes the R key itself, since the restart button
        // lies on this page.
        var page = o.Box("Page").Size(1920, 1080).Hidden();
        results.canvasProgress = page.Add<CanvasHUDResultsProgress>();

        var buttons = page.Row(16, Align.Stretch).Right(CanvasHUDResultsProgress.SideMargin).Bottom(92).Height(72).Named("Buttons");
        results.shareButton = buttons.Button("Label_Share", "friends", key: Key.P);
        results.shareButton.Clicked = () => RUDID_PanelManager.CallFunction(PanelFunctions.PostToFB);   // shares a picture of the screen
        results.restartButton = buttons.Button("Label_FlyAgain", "reload", key: Key.R);
        results.restartButton.Clicked += results.OnButton_Restart;
        results.continueButton = buttons.Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Width(424);
        // ShowResults makes it usable a frame after the page was filled.
        results.continueButton.Usable = false;
        results.continueButton.Font = Font.PanelTitle;
        results.continueButton.Clicked += results.OnButton_Continue;
    });
}
