namespace Engine;

/// <summary>
/// Says in one line where something stands: o.Panel("Stats").Right(48).Top(120).Size(528, 912).
/// Works on objects and on their components alike and gives back what it was called on.
/// </summary>
public static class Placing
{
    static Rectangle Of(Entity it) => (it as SceneObject ?? ((Component)it).Owner).GetOrAdd<Rectangle>();

    static T Set<T>(T it, Action<Rectangle> set) where T : Entity
    {
        set(Of(it));
        return it;
    }

    public static T Left<T>(this T it, float distance) where T : Entity => Set(it, r => r.Left = distance);
    public static T Top<T>(this T it, float distance) where T : Entity => Set(it, r => r.Top = distance);
    public static T Right<T>(this T it, float distance) where T : Entity => Set(it, r => r.Right = distance);
    public static T Bottom<T>(this T it, float distance) where T : Entity => Set(it, r => r.Bottom = distance);
    public static T Width<T>(this T it, float width) where T : Entity => Set(it, r => r.Width = width);
    public static T Height<T>(this T it, float height) where T : Entity => Set(it, r => r.Height = height);

    public static T At<T>(this T it, float left, float top) where T : Entity =>
        Set(it, r => { r.Left = left; r.Top = top; });

    public static T Size<T>(this T it, float width, float height) where T : Entity =>
        Set(it, r => { r.Width = width; r.Height = height; });

    /// <summary>Covers its parent but for a margin.</summary>
    public static T Fill<T>(this T it, float margin = 0) where T : Entity =>
        Set(it, r => { r.Left = margin; r.Top = margin; r.Right = margin; r.Bottom = margin; });

    /// <summary>Takes a share of the room that is left in its row or column.</summary>
    public static T Grow<T>(this T it, float share = 1) where T : Entity => Set(it, r => r.Grow = share);

    /// <summary>Not placed by the row, column or grid around it.</summary>
    public static T Free<T>(this T it) where T : Entity => Set(it, r => r.IsFree = true);

    public static T Pivot<T>(this T it, float x, float y) where T : Entity => Set(it, r => r.Pivot = new(x, y));

    /// <summary>The name by which others find it, where its text isn't the right one.</summary>
    public static T Named<T>(this T it, string name) where T : Entity
    {
        (it as SceneObject ?? ((Component)(Entity)it).Owner).Name = name;
        return it;
    }

    public static T Hidden<T>(this T it) where T : Entity
    {
        (it as SceneObject ?? ((Component)(Entity)it).Owner).Active = false;
        return it;
    }
}
