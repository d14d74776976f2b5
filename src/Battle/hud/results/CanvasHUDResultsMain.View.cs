namespace Kestrova;

[Templates]
partial class CanvasHUDResultsMain
{
    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<CanvasHUDResultsMain>();
        o.Screen();
        o.Box("Backdrop").Fill().Add<Backdrop>(b => b.Dim = 0.74f);
        it.canvasEnd = o.Box("End").Fill().Hidden().Add<CanvasHUDResultsEnd>();
        var page = o.Box("Page").Size(1920, 1080).Hidden();
        it.canvasProgress = page.Add<CanvasHUDResultsProgress>();

        var ways = page.Row(16, Align.Stretch).Right(CanvasHUDResultsProgress.Side).Bottom(92).Height(72).Named("Ways");
        it.share = ways.Button("Label_Share", "friends", key: Key.P);
        it.share.Clicked = () => RUDID_PanelManager.CallFunction(PanelFunctions.PostToFB);
        it.again = ways.Button("Label_FlyAgain", "reload", key: Key.R);
        it.again.Clicked += it.OnButton_Restart;
        it.next = ways.Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Width(424);
        it.next.Usable = false;
        it.next.Font = Font.PanelTitle;
        it.next.Clicked += it.OnButton_Continue;
    });
}
