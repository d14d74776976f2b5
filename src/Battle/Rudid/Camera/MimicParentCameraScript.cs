namespace Kestrova;

/// <summary>Nothing in the game uses this. Gives a camera the field of view of the camera above it.</summary>
public sealed class MimicParentCameraScript : Component
{
    protected override void OnAfterFrame()
    {
        if (Get<Camera>() is { } camera && Owner.Parent?.Get<Camera>() is { } other)
            camera.FieldOfView = other.FieldOfView;
    }
}
