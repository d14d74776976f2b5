namespace Engine;

/// <summary>Carries out scene requests after the frame, in the order of asking.</summary>
public sealed class SceneList(Game game)
{
    readonly record struct Request(string Name, Action Build, bool Add, SceneLoad Load);

    readonly List<Request> requests = [];

    /// <summary>Finds scenes that are data instead of code, by name.</summary>
    public readonly List<Func<string, Action?>> Sources = [];

    public string Current { get; private set; } = "";

    internal Action? Find(string name) =>
        Scene.Find(name)?.Build ?? Sources.Select(source => source(name)).FirstOrDefault(build => build != null);

    internal SceneLoad RequestLoad(string name, bool add) => FindOrReport(name) is { } build
        ? RequestLoad(name, build, add)
        : new() { HasEnded = true, Failed = true };

    internal void Include(string name) => FindOrReport(name)?.Invoke();

    Action? FindOrReport(string name)
    {
        if (Find(name) is { } build)
            return build;

        game.Log.Error($"There is no scene '{name}'.");
        return null;
    }

    internal SceneLoad RequestLoad(string name, Action build, bool add)
    {
        if (!add && requests is [.., { Add: false } last] && last.Name == name)
            return last.Load;

        var load = new SceneLoad();
        requests.Add(new(name, build, add, load));
        return load;
    }

    internal void Run()
    {
        if (requests.Count == 0)
            return;

        var dueRequests = requests.ToArray();
        requests.Clear();
        foreach (var request in dueRequests)
        {
            if (!request.Add)
                Unload(request.Name);

            Build(request.Build);
            game.Try(() => Scene.Loaded.Raise(request.Name));
            request.Load.HasEnded = true;
        }
    }

    /// <summary>Destroys the scene's objects, and those that they make while they are destroyed, which would leak into the next scene.</summary>
    void Unload(string next)
    {
        while (game.rootList.Find(root => !root.kept) is { } root)
            game.DestroyNow(root);

        game.Drawing.Ground = null;
        Current = next;
    }

    void Build(Action build)
    {
        var before = game.rootList.ToHashSet();
        IsBuildingScene = true;
        game.Try(build);
        IsBuildingScene = false;
        var made = game.rootList.Where(root => !before.Contains(root)).ToArray();
        foreach (var root in made)
            Game.FinishBuilding(root);

        foreach (var root in made)
            game.Initialize(root);

        foreach (var root in made)
            game.Enable(root);
    }

    internal bool IsBuildingScene { get; private set; }

    internal IEnumerable<SceneObject> All() => game.rootList.ToArray().SelectMany(root => root.GetSelfAndDescendants());

    internal IEnumerable<SceneObject> Active()
    {
        foreach (var root in game.rootList.ToArray())
            foreach (var active in Active(root))
                yield return active;
    }

    static IEnumerable<SceneObject> Active(SceneObject o)
    {
        if (!o.ActiveInScene)
            yield break;

        yield return o;
        foreach (var child in o.childList.ToArray())
            foreach (var active in Active(child))
                yield return active;
    }

    internal SceneObject? FindByPath(string path)
    {
        var names = path.TrimStart('/').Split('/', 2);
        foreach (var start in Active())
        {
            if (start.Name != names[0])
                continue;

            var found = names.Length == 1 ? start : start.Find(names[1]);
            if (found is { ActiveInScene: true })
                return found;
        }

        return null;
    }
}
