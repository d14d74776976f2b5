namespace HVPlugins;

/// <summary>Stands in for the platform's class behind <see cref="NativeBGImageManager"/>.</summary>
sealed class NativeBackground : INativeClass
{
    Picture? picture;

    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "isImageAlreadyInitialized":
                return picture.NullIfDestroyed() != null;
            case "initializeBackgroundImage":
                picture = Resources.Picture((string)arguments[0]!);
                return picture != null;
            case "showBackgroudImage":
                NativeOverlays.Instance.ShowBackground(picture);
                return null;
            case "hideBackgroudImage":
                NativeOverlays.Instance.ShowBackground(null);
                return null;
            default:
                throw new MissingMethodException(nameof(NativeBackground), method);
        }
    }
}
