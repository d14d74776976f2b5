namespace Kestrova;

/// The first thing that runs: shows the title picture, asks for what the game may do, and begins the start.
public sealed class HVPermissionPlugin : Component
{
    public const string TitlePicture = "native_bg_image.jpg";

    protected override void OnStarted()
    {
        HVPluginsManager.InitializeUtilClasses();
        NativeBGImageManager.InitializeImage(TitlePicture, _ =>
        {
            NativeBGImageManager.ShowImage(TitlePicture);
            AndroidPermissionUtil.AskAndroidPermissionsOnStart(StartGame);
        });
    }

    /// Whatever the player allows: what isn't allowed is missing later, where it is needed.
    static void StartGame(bool isAllowed) => Scene.Load("bootstrap");
}
