namespace Kestrova;

/// <summary>Keeps one item of a horizontal scroll view in the middle. After a drag that is the next item on the way, or the nearest.</summary>
public class ScrollControler : Component
{
    /// <summary>Called with the item that comes to the middle.</summary>
    public Action<SceneObject>? OnCenterScelect;

    /// <summary>Called with the index of the item that comes to the middle.</summary>
    public Action<int>? OnCenterIndex;

    /// <summary>Units of the view that the row always covers, however far it is dragged.</summary>
    public int m_OffSetX = 500;

    SceneObject[] items = [];
    int targetIndex;
    int reportedIndex = -1;
    float dragStart;
    bool isHeld;
    bool isReady;
    bool hitEnd;

    public ScrollView SRect => Get<ScrollView>()!;
    public SceneObject FirstObj => items[0];
    public SceneObject LasttObj => items[^1];

    protected override void OnCreated()
    {
        SRect.AllowsOverscroll = true;
        SRect.DragStarted += StartDrag;
        SRect.DragEnded += EndDrag;
    }

    /// <summary>Finds the items. Call this method once they exist, and again when they change.</summary>
    public void Setup(SceneObject? parent = null)
    {
        items = [.. (parent ?? SRect.Content).Children.Where(item => item.Active)];
        isReady = false;
        targetIndex = 0;
        reportedIndex = -1;
        After(0.1f, Init);   // by then they have their places
    }

    void Init()
    {
        isReady = items.Length > 0;
        if (isReady)
            Centre(0);
    }

    void StartDrag()
    {
        isHeld = true;
        hitEnd = false;
        dragStart = SRect.Offset.X;
    }

    void EndDrag()
    {
        isHeld = false;
        if (!isReady || hitEnd)
            return;

        if (ReturnsToNearest(MathF.Abs(SRect.Offset.X - dragStart)))
            Centre(FindNearestIndex());
        else
            Centre(targetIndex + (SRect.Speed.X < 0 ? -1 : 1));
    }

    /// <summary>Whether the row falls back after a drag over this distance instead of going on.</summary>
    protected virtual bool ReturnsToNearest(float distance) => false;

    protected override void OnFrame()
    {
        if (!isReady)
            return;

        var offset = SRect.Offset.X;
        var freeWidth = SRect.Rect.Size.X - m_OffSetX;
        var minOffset = MathF.Min(-freeWidth, GetCentredOffset(FirstObj));
        var maxOffset = MathF.Max(SRect.Content.Get<Rectangle>()!.Size.X + freeWidth, GetCentredOffset(LasttObj));
        if (offset < minOffset || offset > maxOffset)
        {
            hitEnd = true;
            SRect.Offset = new(Math.Clamp(offset, minOffset, maxOffset), 0);
            Centre(offset < minOffset ? 0 : items.Length - 1);
        }
        else if (!isHeld && !SRect.IsMoving && MathF.Abs(offset - GetCentredOffset(items[targetIndex])) > 1)
            Centre(FindNearestIndex());   // the wheel or the keyboard has moved it
    }

    void Centre(int index)
    {
        targetIndex = Math.Clamp(index, 0, items.Length - 1);
        SRect.GlideTo(new(GetCentredOffset(items[targetIndex]), 0));
        if (targetIndex == reportedIndex)
            return;

        reportedIndex = targetIndex;
        OnCenterScelect?.Invoke(items[targetIndex]);
        OnCenterIndex?.Invoke(targetIndex);
    }

    int FindNearestIndex() => Array.IndexOf(items, items.MinBy(item => MathF.Abs(GetCentredOffset(item) - SRect.Offset.X)));

    /// <summary>The scroll offset that brings the item to the middle.</summary>
    float GetCentredOffset(SceneObject item)
    {
        var rectangle = item.Get<Rectangle>()!;
        return SRect.Content.Get<Rectangle>()!.Corner.X + rectangle.Corner.X + (rectangle.Size.X - SRect.Rect.Size.X) / 2;
    }

    /// <summary>Scrolls to an item, for marks that stand for pages.</summary>
    public void SnapToHorzontailInTime(SceneObject item, float time)
    {
        isHeld = true;
        SRect.Stop();
        var from = SRect.Offset.X;
        var to = GetCentredOffset(item);
        _ = new Tween(Owner, time, t => SRect.Offset = new(float.Lerp(from, to, t), 0))
        {
            Completed = () =>
            {
                isHeld = false;
                Centre(Array.IndexOf(items, item));
            },
        };
    }
}
