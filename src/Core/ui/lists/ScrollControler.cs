namespace Kestrova;

/// <summary>Keeps one item of a horizontal scroll view in the middle. After a drag that is the next item on the way, or the nearest.</summary>
public class ScrollControler : Component
{
    /// <summary>Called with the item that comes to the middle, and with its place in the row.</summary>
    public Action<SceneObject>? OnCenterScelect;
    public Action<int>? OnCenterIndex;

    /// <summary>Units of the view that the row always covers, however far it is dragged.</summary>
    public int m_OffSetX = 500;

    SceneObject[] items = [];
    int target;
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
        SRect.IsUnbound = true;
        SRect.DragStarted += StartDrag;
        SRect.DragEnded += EndDrag;
    }

    /// <summary>Finds the items. Call it when they are there, and again when they change.</summary>
    public void Setup(SceneObject? parent = null)
    {
        items = [.. (parent ?? SRect.Content).Children.Where(item => item.Active)];
        isReady = false;
        target = 0;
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

        if (FindsNearest(MathF.Abs(SRect.Offset.X - dragStart)))
            Centre(Nearest());
        else
            Centre(target + (SRect.Speed.X < 0 ? -1 : 1));
    }

    /// <summary>Whether the row falls back after a drag over this distance instead of going on.</summary>
    protected virtual bool FindsNearest(float distance) => false;

    protected override void OnFrame()
    {
        if (!isReady)
            return;

        var offset = SRect.Offset.X;
        var free = SRect.Rect.Size.X - m_OffSetX;
        var first = MathF.Min(-free, PlaceOf(FirstObj));
        var last = MathF.Max(SRect.Content.Get<Rectangle>()!.Size.X + free, PlaceOf(LasttObj));
        if (offset < first || offset > last)
        {
            hitEnd = true;
            SRect.Offset = new(Math.Clamp(offset, first, last), 0);
            Centre(offset < first ? 0 : items.Length - 1);
        }
        else if (!isHeld && !SRect.IsMoving && MathF.Abs(offset - PlaceOf(items[target])) > 1)
            Centre(Nearest());   // the wheel or the keyboard has moved it
    }

    void Centre(int index)
    {
        target = Math.Clamp(index, 0, items.Length - 1);
        SRect.GlideTo(new(PlaceOf(items[target]), 0));
        if (target == reportedIndex)
            return;

        reportedIndex = target;
        OnCenterScelect?.Invoke(items[target]);
        OnCenterIndex?.Invoke(target);
    }

    int Nearest() => Array.IndexOf(items, items.MinBy(item => MathF.Abs(PlaceOf(item) - SRect.Offset.X)));

    /// <summary>How far the row has moved when the item is in the middle.</summary>
    float PlaceOf(SceneObject item)
    {
        var its = item.Get<Rectangle>()!;
        return SRect.Content.Get<Rectangle>()!.Corner.X + its.Corner.X + (its.Size.X - SRect.Rect.Size.X) / 2;
    }

    /// <summary>Scrolls to an item, for marks that stand for pages.</summary>
    public void SnapToHorzontailInTime(SceneObject item, float time)
    {
        isHeld = true;
        SRect.Stop();
        var from = SRect.Offset.X;
        var to = PlaceOf(item);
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
