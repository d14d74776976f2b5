namespace HVPlugins;

partial class NativeOverlays
{
    const int InFront = 1000;

    Image background = null!, loading = null!;
    SceneObject? toast, question;

    static readonly Template view = new("NativeOverlays", o =>
    {
        var it = o.Add<NativeOverlays>();
        o.Hud(InFront);
        it.background = o.Picture("", Fit.Cover).Fill().Hidden();
        it.background.Owner.Text("Zuvez: Kestrova", Font.Result).Bottom(64);
        it.loading = o.Picture("").Size(52, 52).Hidden();
    });

    SceneObject Question(string text) => Owner.Child("Question", build: o =>
        o.Popup("", order: InFront + 1).Paragraph(text, Look.Text));
}
