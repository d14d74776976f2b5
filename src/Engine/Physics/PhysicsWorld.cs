namespace Engine;

public sealed class PhysicsWorld
{
    internal PhysicsWorld(Game game) { }

    internal void Step() { }
}
