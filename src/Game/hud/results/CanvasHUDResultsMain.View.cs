namespace Kestrova;

[Templates]
partial class CanvasHUDResultsMain
{
    const float Side = 96;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<CanvasHUDResultsMain>();
        o.Screen();
        o.Box("Backdrop").Fill().Add<Backdrop>(b => b.Dim = .8f);
        it.canvasEnd = o.Box("End").Fill().Hidden().Add<CanvasHUDResultsEnd>();
        it.canvasProgress = o.Page().Hidden().Add<CanvasHUDResultsProgress>();

        var ways = o.Row(16, Align.Stretch).Right(Side).Bottom(Side - 4).Height(72).Named("Ways");
        ways.Button("Label_FlyAgain", "reload", key: Key.R).Clicked += it.OnButton_Restart;
        it.next = ways.Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Width(424);
        it.next.Usable = false;
        it.next.Clicked += it.OnButton_Continue;
    });
}
