namespace HVPlugins;

partial class NativeOverlays
{
    const int InFront = 1000;

    Image background = null!;
    SceneObject? toast { get => field.Live(); set; }
    SceneObject? question { get => field.Live(); set; }

    static readonly Template view = new("NativeOverlays", o =>
    {
        var it = o.Add<NativeOverlays>();
        o.Hud(InFront);
        it.background = o.Picture("", Fit.Cover).Fill().Hidden();
        TitleScreen.AddName(it.background.Owner);
    });

    SceneObject Question(string text) => Owner.Child("Question", build: o =>
        o.Popup("", order: InFront + 1).Paragraph(text, Look.Text));
}
