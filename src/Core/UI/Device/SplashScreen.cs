namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets a picture that was drawn for the design's window fill a wider one.</summary>
public sealed class SplashScreen : Component
{
    const float DesignAspectRatio = 1920 / 1080f;

    protected override void OnCreated() => SetCanvasRatio();

    public void SetCanvasRatio()
    {
        var scale = MathF.Max(1, (float)Screen.Width / Screen.Height / DesignAspectRatio);
        Owner.LocalScale = new(scale, scale, 1);
    }
}
