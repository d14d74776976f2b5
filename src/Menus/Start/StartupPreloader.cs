namespace Kestrova;

/// <summary>Does on other cores what the start soon needs, while the window opens.</summary>
public static class StartupPreloader
{
    /// <summary>Models that a new player's home screen shows.</summary>
    static readonly string[] exhibits = ["HangarRoom", "DZ1", "Cannon_K4C1"];

    public static void Begin()
    {
        PictureRecipe.Preload(NativeBGImageManager.PathOf(TitleScreen.PictureFileName));
        Task.Run(() => Mesh.Make(exhibits.Select(Mesh.Find).OfType<Mesh>()));
        Task.Run(() =>   // the first call of each takes long
        {
            SaveText.Write(new PlayerData());
            MissionPlan.Parse("{}");
        });
    }
}
