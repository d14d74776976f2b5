namespace Kestrova.World;

/// <summary>Builds the models of all drones, weapons and goods of the shop on another core once the menu stands, so that none is awaited later.</summary>
sealed class Workshop : Component
{
    const float Delay = 0.5f;

    protected override void OnStarted()
    {
        if (Game.Current.Drawing.Photographer != null)
            After(Delay, Build);
    }

    void Build() => Task.Run(() =>
    {
        foreach (var mesh in GearMeshes.Drones.Values.Concat(GearMeshes.Weapons.Values.Select(weapon => weapon.Mesh))
            .Where(mesh => !mesh.Name.EndsWith(GearMeshes.GildedSuffix)).Prepend(GearMeshes.Backdrop).Concat(GoodsPhotos.Meshes))
            Mesh.Make([mesh]);
    });
}
