namespace Kestrova.World;

/// <summary>Builds the models of all drones, weapons and goods of the shop on other cores once the menu stands, so that none is awaited later.</summary>
sealed class ModelPreloader : Component
{
    const float Delay = 0.5f;

    /// <summary>Grants half of the cores. The others paint the screens that open meanwhile.</summary>
    static readonly TaskFactory factory = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    protected override void OnStarted()
    {
        if (Game.Current.Drawing.RenderToImage != null)
            After(Delay, Build);
    }

    void Build() => factory.StartNew(() =>
    {
        foreach (var mesh in GearMeshes.Drones.Values.Concat(GearMeshes.Weapons.Values.Select(weapon => weapon.Mesh))
            .Where(mesh => !mesh.Name.EndsWith(GearMeshes.GildedSuffix)).Prepend(GearMeshes.Backdrop).Concat(GoodsPhotos.Meshes))
            Mesh.Make([mesh]);
    });
}
