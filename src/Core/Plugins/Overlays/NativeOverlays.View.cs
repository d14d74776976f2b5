namespace HVPlugins;

partial class NativeOverlays
{
    const int FrontOrder = 1000;

    Image background = null!;
    SceneObject? toast { get => field.NullIfDestroyed(); set; }
    SceneObject? question { get => field.NullIfDestroyed(); set; }

    static readonly Template view = new("NativeOverlays", o =>
    {
        var overlays = o.Add<NativeOverlays>();
        o.OverlayCanvas(FrontOrder);
        overlays.background = o.Picture("", Fit.Cover).Fill().Hidden();
        TitleScreen.AddGameTitle(overlays.background.Owner);
    });

    SceneObject CreateQuestion(string text) => Owner.Child("Question", build: o =>
        o.Popup("", order: FrontOrder + 1).Paragraph(text, Look.PrimaryText));
}
