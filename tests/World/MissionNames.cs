namespace World.Tests;

/// <summary>The names of all shipped missions.</summary>
static class MissionNames
{
    public static readonly IReadOnlyList<string> All = Read();

    /// <summary>Matches need other players.</summary>
    public static IEnumerable<string> WithoutMatches => All.Where(id => !id.StartsWith("PVP_"));

    static IReadOnlyList<string> Read()
    {
        using var game = new Game();
        return [.. Resources.List("missions").Select(path => path.Split('/')[^1]).Except(["letters", "guide"])];
    }
}
