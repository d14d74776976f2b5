namespace HVPlugins;

partial class NativeOverlays
{
    const int InFront = 1000;

    Image background = null!, loading = null!;
    Text note = null!, question = null!;
    Button yes = null!, no = null!, other = null!;
    SceneObject dialog = null!;

    static readonly Template view = new("NativeOverlays", o =>
    {
        var it = o.Add<NativeOverlays>();
        o.Screen(InFront);
        it.background = o.Picture("", Fit.Cover).Fill().Hidden();
        it.background.Owner.Text("Zuvez: Kestrova", Font.Result).Bottom(64);
        it.loading = o.Picture("").Size(52, 52).Hidden();
        it.note = Toast(o);
        it.dialog = o.Box("Dialog").Fill().Hidden();
        it.dialog.Add<Canvas>(c => (c.Order, c.IsModal) = (InFront + 1, true));
        Question(it, it.dialog);
    });

    static Text Toast(SceneObject o)
    {
        var toast = o.Box("Toast").Top(Look.HeaderHeight + 16).Height(72).Hidden();
        toast.Add<Plate>(p => p.Kind = PlateKind.Row);
        toast.Add<RowLayout>(r => (r.Align, r.Padding) = (Align.Centre, new(Look.Padding, 0, Look.Padding, 0)));
        toast.Plate(PlateKind.Rule).Free().Left(0).Top(0).Bottom(0).Width(4).Tint = Look.Good;
        return toast.Text("", Font.Value);
    }

    static void Question(NativeOverlays it, SceneObject o)
    {
        o.Plate(PlateKind.Void).Fill();
        var panel = o.Panel().Width(720);
        panel.Get<Plate>()!.Kind = PlateKind.Popup;
        it.question = panel.Paragraph("", Look.Text);
        var answers = panel.Row();
        it.no = answers.Button("", kind: ButtonKind.Quiet, key: Key.Escape).Grow();
        it.other = answers.Button("").Grow();
        it.yes = answers.Button("", kind: ButtonKind.Main, key: Key.Enter).Grow(1.5f);
    }
}
