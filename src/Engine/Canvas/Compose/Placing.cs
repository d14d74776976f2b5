namespace Engine;

/// <summary>
/// Says in one line where something stands: o.Panel("Stats").Right(48).Top(120).Size(528, 912).
/// Works on objects and on their components alike and gives back what it was called on.
/// </summary>
public static class Placing
{
    static SceneObject GetObject(Entity entity) => entity as SceneObject ?? ((Component)entity).Owner;

    static T Set<T>(T entity, Action<Rectangle> set) where T : Entity
    {
        set(GetObject(entity).GetOrAdd<Rectangle>());
        return entity;
    }

    public static T Left<T>(this T entity, float distance) where T : Entity => Set(entity, r => r.Left = distance);
    public static T Top<T>(this T entity, float distance) where T : Entity => Set(entity, r => r.Top = distance);
    public static T Right<T>(this T entity, float distance) where T : Entity => Set(entity, r => r.Right = distance);
    public static T Bottom<T>(this T entity, float distance) where T : Entity => Set(entity, r => r.Bottom = distance);
    public static T Width<T>(this T entity, float width) where T : Entity => Set(entity, r => r.Width = width);
    public static T Height<T>(this T entity, float height) where T : Entity => Set(entity, r => r.Height = height);

    public static T At<T>(this T entity, float left, float top) where T : Entity =>
        Set(entity, r => { r.Left = left; r.Top = top; });

    public static T Size<T>(this T entity, float width, float height) where T : Entity =>
        Set(entity, r => { r.Width = width; r.Height = height; });

    /// <summary>Covers its parent but for a margin.</summary>
    public static T Fill<T>(this T entity, float margin = 0) where T : Entity =>
        Set(entity, r =>
        {
            r.Left = margin;
            r.Top = margin;
            r.Right = margin;
            r.Bottom = margin;
        });

    /// <summary>Takes a share of the room that is left in its row or column.</summary>
    public static T Grow<T>(this T entity, float share = 1) where T : Entity => Set(entity, r => r.Grow = share);

    /// <summary>Not placed by the row, column or grid around it.</summary>
    public static T IgnoreLayout<T>(this T entity) where T : Entity => Set(entity, r => r.IgnoresLayout = true);

    public static T Pivot<T>(this T entity, float x, float y) where T : Entity => Set(entity, r => r.Pivot = new(x, y));

    /// <summary>The name by which others find it, where its text isn't the right one.</summary>
    public static T Named<T>(this T entity, string name) where T : Entity
    {
        GetObject(entity).Name = name;
        return entity;
    }

    public static T Hidden<T>(this T entity) where T : Entity
    {
        GetObject(entity).Active = false;
        return entity;
    }
}
