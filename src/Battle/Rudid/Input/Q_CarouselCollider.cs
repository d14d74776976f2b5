namespace Kestrova;

/// <summary>Nothing in the game uses this. Remembers whether its object is pressed; has no shape of its own, despite the name.</summary>
public sealed class Q_CarouselCollider : Component
{
    public bool isDown { get; private set; }

    [Message] void OnPress() => isDown = true;
    [Message] void OnRelease() => isDown = false;

    protected override void OnDisabled() => isDown = false;
}
