namespace Engine;

/// <summary>Something solid that is made of triangles. It stands fast or is moved by hand; no Body takes it along as a part.</summary>
public abstract class SurfaceCollider : Collider
{
    internal SurfaceShape? shape;   // while it is in the world

    internal abstract SurfaceShape? MakeShape();
}
