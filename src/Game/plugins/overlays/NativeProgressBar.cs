namespace HVPlugins;

sealed class NativeProgressBar : INativeClass
{
    public object? Call(string method, object?[] arguments)
    {
        var overlays = NativeOverlays.Instance;
        switch (method)
        {
            case "isImagesAlreadyInitialized":
                return overlays.HasLoadingSign;
            case "setImageAndLayoutForFrameProgressBar":
                overlays.SetLoadingSign((float)arguments[0]!, (string[])arguments[1]!);
                return null;
            case "showProgressBar":
                overlays.ShowLoadingSign((ProgressBarPosition)arguments[0]!, (int)arguments[1]!);
                return null;
            case "hideProgressBar":
                overlays.HideLoadingSign();
                return null;
            default:
                throw new MissingMethodException(nameof(NativeProgressBar), method);
        }
    }
}
