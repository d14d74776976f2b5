namespace Engine;

public sealed partial class NavigationWorld
{
    /// <summary>Tiles that one frame may map anew.</summary>
    const int TilesPerFrame = 2;

    /// <summary>With more stale tiles, as after a change of scene, the whole map starts anew.</summary>
    const int MaxStaleTiles = 80;

    readonly List<Footprint> mapped = [];
    readonly List<Footprint> watched = [];
    readonly SortedSet<int> staleTiles = [];
    readonly List<int> remappedTiles = [];
    WalkableGrid? grid;
    TileSampler? sampler;

    /// <summary>Notes a standing collider that has come or was changed. It is mapped once it rests.</summary>
    internal void Notice(Collider part)
    {
        if (Layers.FootingOf(part.Owner.Layer) == Footing.None && !part.IsWall)
            return;

        part.footprint ??= new(part);
        var footprint = part.footprint;
        if (footprint.IsWatched)
            return;

        footprint.IsWatched = true;
        watched.Add(footprint);
    }

    internal void Forget(Collider part)
    {
        if (part.footprint is { } footprint)
            Unmap(footprint);

        part.footprint = null;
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

    void Update()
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
        foreach (var footprint in mapped)
            if (ground is null && footprint.IsFloor)
                around = around.With(footprint.Bounds);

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
            var footprint = watched[i];
            var outline = footprint.Collider.Obstacle;
            if (onlyResting && outline != footprint.Seen)
            {
                footprint.Seen = outline;
                i++;
                continue;
            }

            watched.RemoveAt(i);
            footprint.IsWatched = false;
            Unmap(footprint);
            if (outline is { } obstacle && footprint.Collider.footprint == footprint && CanMap(footprint.Collider))
                Map(footprint, obstacle);
        }
    }

    /// <summary>Walkers aren't mapped: each would stand in its own way.</summary>
    static bool CanMap(Collider part) =>
        part is { IsTrigger: false, attachedBody: null } && part.Owner.GetAbove<NavAgent>() is null;

    void Map(Footprint footprint, Obstacle obstacle)
    {
        footprint.Obstacle = obstacle;
        footprint.Bounds = obstacle.Bounds;
        footprint.IsFloor = Layers.FootingOf(footprint.Collider.Owner.Layer) == Footing.Floor;
        mapped.Add(footprint);
        MarkStale(footprint.Bounds);
        if (footprint.IsFloor && grid != null && !grid.Spans(footprint.Bounds))
            Reset();
    }

    void Unmap(Footprint footprint)
    {
        if (footprint.Obstacle is null)
            return;

        footprint.Obstacle = null;
        mapped.Remove(footprint);
        MarkStale(footprint.Bounds);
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
