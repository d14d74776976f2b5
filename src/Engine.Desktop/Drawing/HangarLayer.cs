using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// An exhibit on a polished floor.
sealed class HangarLayer
{
    public void Prepare(in Moment moment) { }

    public void Draw(in Moment moment, in Sight sight) { }
}
