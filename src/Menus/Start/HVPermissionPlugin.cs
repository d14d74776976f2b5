namespace Kestrova;

/// <summary>The first thing that runs: shows the title picture, asks for permissions, and begins the start.</summary>
public sealed class HVPermissionPlugin : Component
{
    protected override void OnStarted()
    {
        HVPluginsManager.InitializeUtilClasses();
        HVPluginsLogs.Log("HVPermissionPlugin->>Start");
        NativeBGImageManager.InitializeImage(TitleScreen.PictureFileName, _ =>
        {
            HVPluginsLogs.Log("HVPermissionPlugin Image Loaded");
            NativeBGImageManager.ShowImage(TitleScreen.PictureFileName);
            HVPluginsLogs.Log("HVPermissionPlugin Asking Permission Now");
            AndroidPermissionUtil.AskAndroidPermissionsOnStart(StartGame);
        });
    }

    /// <summary>Starts the game whatever the player allows. Features without their permission don't work then.</summary>
    static void StartGame(bool isAllowed) => Scene.Load("bootstrap");
}
