namespace Engine;

public sealed partial class NavigationWorld
{
    /// <summary>Tiles that one frame may map anew.</summary>
    const int TilesPerFrame = 2;

    /// <summary>With more stale tiles, as after a change of scene, the whole map starts anew.</summary>
    const int MaxStaleTiles = 80;

    readonly List<NavigationRecord> mapped = [];
    readonly List<NavigationRecord> watched = [];
    readonly SortedSet<int> staleTiles = [];
    readonly List<int> remappedTiles = [];
    WalkableGrid? grid;
    TileSampler? sampler;

    /// <summary>Notes a standing collider that has come or was changed. It is mapped once it rests.</summary>
    internal void Notice(Collider part)
    {
        if (Layers.GetNavigationRole(part.Owner.Layer) == NavigationRole.None && !part.IsWall)
            return;

        part.navigationRecord ??= new(part);
        var record = part.navigationRecord;
        if (record.IsWatched)
            return;

        record.IsWatched = true;
        watched.Add(record);
    }

    internal void Forget(Collider part)
    {
        if (part.navigationRecord is { } record)
            Unmap(record);

        part.navigationRecord = null;
    }

    /// <summary>Forgets the map, as the ground is another one.</summary>
    internal void Reset()
    {
        grid = null;
        personMesh = null;
        vehicleMesh = null;
        personSearch = null;
        vehicleSearch = null;
        sampler = null;
        staleTiles.Clear();
        crowd.Replan(null);
    }

    /// <summary>Maps a few of the changed tiles anew.</summary>
    void UpdateMap()
    {
        MapWatched(onlyResting: true);
        if (staleTiles.Count > MaxStaleTiles)
            Reset();

        if (staleTiles.Count == 0 || grid is null)
            return;

        remappedTiles.Clear();
        remappedTiles.AddRange(staleTiles.Take(TilesPerFrame));
        sampler ??= new(grid, mapped);
        foreach (var tile in remappedTiles)
        {
            staleTiles.Remove(tile);
            grid[tile] = sampler.Sample(tile);
        }

        personMesh?.Recut(remappedTiles);
        vehicleMesh?.Recut(remappedTiles);
        foreach (var tile in remappedTiles)
            crowd.Replan(grid.BoundsOf(tile));
    }

    WalkableGrid BuildMap()
    {
        MapWatched(onlyResting: false);
        var ground = game.Physics.Ground;
        var around = ground is null ? new Bounds() : Bounds.Around(default, new(ground.Size / 2));
        foreach (var record in mapped)
            if (ground is null && record.IsFloor)
                around = around.With(record.Bounds);

        var made = new WalkableGrid(ground, around);
        Parallel.For(0, made.Count, () => new TileSampler(made, mapped), (tile, _, sampler) =>
        {
            made[tile] = sampler.Sample(tile);
            return sampler;
        }, _ => { });
        grid = made;
        return made;
    }

    /// <summary>Maps the watched colliders; with <paramref name="onlyResting"/> those that haven't moved since the last call.</summary>
    void MapWatched(bool onlyResting)
    {
        var i = 0;
        while (i < watched.Count)
        {
            var record = watched[i];
            var outline = record.Collider.Obstacle;
            if (onlyResting && outline != record.Seen)
            {
                record.Seen = outline;
                i++;
                continue;
            }

            watched.RemoveAt(i);
            record.IsWatched = false;
            Unmap(record);
            if (outline is { } obstacle && record.Collider.navigationRecord == record && CanMap(record.Collider))
                Map(record, obstacle);
        }
    }

    /// <summary>Walkers aren't mapped: each would stand in its own way.</summary>
    static bool CanMap(Collider part) =>
        part is { IsTrigger: false, attachedBody: null } && part.Owner.GetAbove<NavAgent>() is null;

    void Map(NavigationRecord record, Obstacle obstacle)
    {
        record.Obstacle = obstacle;
        record.Bounds = obstacle.Bounds;
        record.IsFloor = Layers.GetNavigationRole(record.Collider.Owner.Layer) == NavigationRole.Floor;
        mapped.Add(record);
        MarkStale(record.Bounds);
        if (record.IsFloor && grid != null && !grid.Spans(record.Bounds))
            Reset();
    }

    void Unmap(NavigationRecord record)
    {
        if (record.Obstacle is null)
            return;

        record.Obstacle = null;
        mapped.Remove(record);
        MarkStale(record.Bounds);
    }

    /// <summary>Marks the map as outdated there, and as far around as walkers keep away from obstacles.</summary>
    void MarkStale(Bounds bounds)
    {
        if (grid is null)
            return;

        var reach = new Vector3(2.5f);
        grid.CollectTiles(new(bounds.Min - reach, bounds.Max + reach), staleTiles);
    }
}
