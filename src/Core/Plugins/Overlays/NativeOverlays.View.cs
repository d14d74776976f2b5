namespace HVPlugins;

partial class NativeOverlays
{
    const int FrontOrder = 1000;

    Image background = null!;
    SceneObject? toast { get => field.Live(); set; }
    SceneObject? question { get => field.Live(); set; }

    static readonly Template view = new("NativeOverlays", o =>
    {
        var overlays = o.Add<NativeOverlays>();
        o.Hud(FrontOrder);
        overlays.background = o.Picture("", Fit.Cover).Fill().Hidden();
        TitleScreen.AddName(overlays.background.Owner);
    });

    SceneObject CreateQuestion(string text) => Owner.Child("Question", build: o =>
        o.Popup("", order: FrontOrder + 1).Paragraph(text, Look.Text));
}
