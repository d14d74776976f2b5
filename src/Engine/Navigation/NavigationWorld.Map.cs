namespace Engine;

public sealed partial class NavigationWorld
{
    /// <summary>Tiles that one frame may map anew.</summary>
    const int TilesPerFrame = 2;

    /// <summary>With more stale tiles, as after a change of scene, the whole map starts anew.</summary>
    const int MaxStaleTiles = 80;

    readonly List<Footprint> mapped = [];
    readonly List<Footprint> watched = [];
    readonly SortedSet<int> stale = [];
    readonly List<int> fresh = [];
    Land? land;
    TileSampler? sampler;

    /// <summary>Notes a standing collider that has come or was changed. It is mapped once it rests.</summary>
    internal void Notice(Collider part)
    {
        if (Layers.FootingOf(part.Owner.Layer) == Footing.None && !part.IsWall)
            return;

        var print = part.footprint ??= new(part);
        if (print.IsWatched)
            return;

        print.IsWatched = true;
        watched.Add(print);
    }

    internal void Forget(Collider part)
    {
        if (part.footprint is { } print)
            Unmap(print);

        part.footprint = null;
    }

    /// <summary>Forgets the map, as the ground is another one.</summary>
    internal void Reset()
    {
        land = null;
        narrow = null;
        wide = null;
        narrowSearch = null;
        wideSearch = null;
        sampler = null;
        stale.Clear();
        crowd.Replan(null);
    }

    void Update()
    {
        Watch(untilRest: true);
        if (stale.Count > MaxStaleTiles)
            Reset();

        if (stale.Count == 0 || land is null)
            return;

        fresh.Clear();
        fresh.AddRange(stale.Take(TilesPerFrame));
        sampler ??= new(land, mapped);
        foreach (var tile in fresh)
        {
            stale.Remove(tile);
            land[tile] = sampler.Sample(tile);
        }

        narrow?.Recut(fresh);
        wide?.Recut(fresh);
        foreach (var tile in fresh)
            crowd.Replan(land.BoundsOf(tile));
    }

    Land Survey()
    {
        Watch(untilRest: false);
        var ground = game.Physics.Ground;
        var around = ground is null ? new Bounds() : Bounds.Around(default, new(ground.Size / 2));
        foreach (var print in mapped)
            if (ground is null && print.IsFloor)
                around = around.With(print.Bounds);

        var made = new Land(ground, around);
        Parallel.For(0, made.Count, () => new TileSampler(made, mapped), (tile, _, sampler) =>
        {
            made[tile] = sampler.Sample(tile);
            return sampler;
        }, _ => { });
        land = made;
        return made;
    }

    void Watch(bool untilRest)
    {
        for (var i = 0; i < watched.Count; i++)
        {
            var print = watched[i];
            var now = print.Part.Outline;
            if (untilRest && now != print.Seen)
            {
                print.Seen = now;
                continue;
            }

            print.IsWatched = false;
            Unmap(print);
            if (now is { } obstacle && print.Part.footprint == print && Counts(print.Part))
                Map(print, obstacle);

            watched.RemoveAt(i--);
        }
    }

    /// <summary>Walkers aren't mapped: each would stand in its own way.</summary>
    static bool Counts(Collider part) =>
        part is { IsTrigger: false, attachedBody: null } && part.Owner.GetAbove<NavAgent>() is null;

    void Map(Footprint print, Obstacle obstacle)
    {
        print.Obstacle = obstacle;
        print.Bounds = obstacle.Bounds;
        print.IsFloor = Layers.FootingOf(print.Part.Owner.Layer) == Footing.Floor;
        mapped.Add(print);
        Spoil(print.Bounds);
        if (print.IsFloor && land != null && !land.Spans(print.Bounds))
            Reset();
    }

    void Unmap(Footprint print)
    {
        if (print.Obstacle is null)
            return;

        print.Obstacle = null;
        mapped.Remove(print);
        Spoil(print.Bounds);
    }

    /// <summary>Marks the map as outdated there, and as far around as walkers keep away from obstacles.</summary>
    void Spoil(Bounds bounds)
    {
        if (land is null)
            return;

        var reach = new Vector3(2.5f);
        land.AddTiles(new(bounds.Min - reach, bounds.Max + reach), stale);
    }
}
