namespace Kestrova;

/// <summary>On a popup that uses the back key itself: keeps it from the screens below until the popup is gone or lets go.</summary>
public sealed class BackKeyCapture : Component
{
    bool isReleased;

    protected override void OnCreated() => BackButtonHandler.CaptureCount++;
    protected override void OnDestroyed() => Release();

    public void Release()
    {
        if (!isReleased)
            BackButtonHandler.CaptureCount--;

        isReleased = true;
    }
}
