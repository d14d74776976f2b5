namespace Engine;

public sealed class NavigationWorld
{
    internal NavigationWorld(Game game) { }

    internal void Step() { }
}
