namespace Kestrova;

/// <summary>A slideshow: pictures that change every few seconds, or when the player drags them aside.</summary>
public sealed class checkNewFeedAnim : Component
{
    const float PictureDuration = 6;

    /// <summary>Seconds in which one picture fades into the next.</summary>
    const float swipTime = 2;

    List<CanvasGroup> pictures = [];
    PageMarks marks = null!;
    int currentIndex;

    public static void Build(SceneObject o, params IEnumerable<string> pictures)
    {
        o.Add<DragListener>();
        o.Add<checkNewFeedAnim>(slideshow =>
        {
            foreach (var path in pictures)
                slideshow.pictures.Add(o.Picture(path).Owner.Fill().GetOrAdd<CanvasGroup>());

            foreach (var later in slideshow.pictures.Skip(1))
                later.Alpha = 0;

            slideshow.marks = o.PageMarks(slideshow.pictures.Count).Right(Look.Padding).Bottom(Look.Padding);
        });
    }

    protected override void OnStarted()
    {
        Listen(DragListener.OnDragEnd, pixels => Move(pixels > 0 ? -1 : 1));
        Every(PictureDuration, Turn);
    }

    void Turn() => Move(1);

    void Move(int offset)
    {
        currentIndex = (currentIndex + offset + pictures.Count) % Math.Max(pictures.Count, 1);
        After(swipTime / 2, DotActive);
    }

    void DotActive() => marks.Chosen = currentIndex;

    protected override void OnFrame()
    {
        foreach (var (i, picture) in pictures.Index())
            picture.Alpha = Math.Clamp(picture.Alpha + (i == currentIndex ? 1 : -1) * Time.RealDelta / swipTime, 0, 1);
    }
}
