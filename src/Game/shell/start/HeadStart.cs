namespace Kestrova;

/// Does on other cores what the start soon needs, while the window opens.
public static class HeadStart
{
    public static void Begin()
    {
        PictureRecipe.Begin(NativeBGImageManager.PathOf(HVPermissionPlugin.TitlePicture));
        Task.Run(() => SaveText.Write(new PlayerData()));   // only the first one takes long
    }
}
