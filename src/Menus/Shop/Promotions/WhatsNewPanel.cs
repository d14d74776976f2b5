namespace Kestrova;

/// <summary>The news of this version, one banner at a time. If there are several, a closing banner follows.</summary>
[InitializedAtStart]
public sealed class WhatsNewPanel : Q_Panel
{
    const float Width = 1080;
    const float Height = 720;
    const float PictureHeight = 360;

    static readonly Popup<List<PromotionBanner>> popup = new("WhatsNews_UGUI", (o, banners) =>
    {
        var dialog = o.Add<WhatsNewPanel>(p => p.banners = banners);
        var panel = o.Popup("", Width).Pad(2, 4, 2, 24);
        dialog.place = panel.Box("Banner").Height(Height);
        dialog.place.Add<DragListener>();
        var pages = panel.Row(24, justify: Align.Centre);
        pages.Active = banners.Count > 1;
        pages.Button("", "arrow-left", ButtonKind.Quiet).Named("Before").Clicked = () => dialog.Show(dialog.marks.Chosen - 1);
        dialog.marks = pages.PageMarks(banners.Count);
        pages.Button("", "arrow-right", ButtonKind.Quiet).Named("Next").Clicked = () => dialog.Show(dialog.marks.Chosen + 1);
        dialog.Show(0);
    });

    List<PromotionBanner> banners = null!;
    SceneObject place = null!;
    PageMarks marks = null!;

    public static void Open(List<PromotionData> entries)
    {
        var banners = entries.ConvertAll(entry => new PromotionBanner(entry));
        if (entries.Count > 1)
            banners.Add(new(new() { Title = "Label_WhatsNewEnd" }));

        popup.Open(banners);
    }

    protected override void OnStarted() => Listen(DragListener.OnDragEnd, direction => Show(marks.Chosen - Math.Sign(direction)));

    void Show(int index)
    {
        if (index < 0 || index >= banners.Count)
            return;

        marks.Chosen = index;
        place.Find("Page")?.DestroyNow();
        banners[index].Build(place.Column(gap: 0).Fill().Named("Page"), PictureHeight, OnClose);
    }
}
