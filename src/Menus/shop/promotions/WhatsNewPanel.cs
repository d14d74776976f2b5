namespace Kestrova;

/// All that is new: one banner after the other, and a last word.
[Templates]
public sealed class WhatsNewPanel : Q_Panel
{
    const float Width = 1080, Height = 720, Picture = 360;

    static readonly Popup<List<PromotionBanner>> popup = new("WhatsNews_UGUI", (o, banners) =>
    {
        var it = o.Add<WhatsNewPanel>(p => p.banners = banners);
        var panel = o.Popup("", Width).Pad(2, 4, 2, 24);
        it.place = panel.Box("Banner").Height(Height);
        it.place.Add<DragListener>();
        it.marks = panel.Row(0, pack: Align.Centre).PageMarks(banners.Count);
        it.Show(0);
    });

    List<PromotionBanner> banners = null!;
    SceneObject place = null!;
    PageMarks marks = null!;

    public static void Open(List<PromotionData> entries) =>
        popup.Open([.. entries.Append(new() { Title = "Label_WhatsNewEnd" }).Select(entry => new PromotionBanner(entry))]);

    protected override void OnStarted() => Listen(DragListener.OnDragEnd, way => Show(marks.Chosen - Math.Sign(way)));

    protected override void OnFrame()
    {
        if (Keys.Take(Key.Right))
            Show(marks.Chosen + 1);
        else if (Keys.Take(Key.Left))
            Show(marks.Chosen - 1);
    }

    void Show(int index)
    {
        if (index < 0 || index >= banners.Count)
            return;
        marks.Chosen = index;
        place.Find("Page")?.DestroyNow();
        banners[index].Build(place.Column(0).Fill().Named("Page"), Picture, OnClose);
    }
}
