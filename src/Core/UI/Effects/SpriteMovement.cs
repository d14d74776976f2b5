namespace Kestrova;

/// <summary>Nothing in the game uses this. A band of pictures that moves to the right without end. Each is as wide as the frame it is seen through.</summary>
public sealed class SpriteMovement : Component
{
    public Rectangle m_parent = null!;
    public SceneObject[] m_spriteList = [];

    /// <summary>Units a second.</summary>
    public int speedx = 15;

    protected override void OnStarted()
    {
        m_parent.Resized += PlaceSprites;
        PlaceSprites();
    }

    void PlaceSprites()
    {
        for (var i = 0; i < m_spriteList.Length; i++)
            MoveTo(m_spriteList[i], -i * m_parent.Size.X);
    }

    protected override void OnFrame()
    {
        foreach (var sprite in m_spriteList)
            MoveTo(sprite, sprite.LocalPosition.X + Time.Delta * speedx);

        foreach (var sprite in m_spriteList)
            if (sprite.LocalPosition.X >= m_parent.Size.X)
                MoveTo(sprite, m_spriteList.Min(other => other.LocalPosition.X) - m_parent.Size.X);
    }

    static void MoveTo(SceneObject sprite, float x) => sprite.LocalPosition = sprite.LocalPosition with { X = x };
}
