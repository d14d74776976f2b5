namespace HVPlugins;

/// <summary>Stands in for the platform's classes of both loading signs. Each sign has its own instance.</summary>
sealed class NativeProgressBar : INativeClass
{
    LoadingSign? sign { get => field.NullIfDestroyed(); set; }

    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "isImagesAlreadyInitialized":
                return sign != null;
            case "setImageAndLayoutForFrameProgressBar":
                sign = NativeOverlays.Instance.AddSign();
                sign.SetFrames((int)arguments[0]!, (string[])arguments[1]!);
                return null;
            case "setImagesAndLayout":
                sign = NativeOverlays.Instance.AddSign();
                sign.SetRotatingPictures((string[])arguments[0]!, (string)arguments[1]!, (RotationDirection[]?)arguments[2], (int)arguments[3]!);
                return null;
            case "showProgressBar":
                sign?.Show((ProgressBarPosition)arguments[0]!, (int)arguments[1]!);
                return null;
            case "hideProgressBar":
                sign?.Hide();
                return null;
            default:
                throw new MissingMethodException(nameof(NativeProgressBar), method);
        }
    }
}
