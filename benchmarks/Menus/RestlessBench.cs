/*
 * Lets several random players loose at once on one local copy of the online services, and gathers
 * what they noted. Each player has a folder and a seed of its own, while the services are shared.
 * Everything is written to a temporary folder, which is deleted once the services have stopped.
 */
using Services;

namespace Kestrova.Benchmarks.Menus;

/// <summary>Players who press things at random: nothing may break, and nobody may get stuck.</summary>
public static class RestlessBench
{
    const int Players = 8;
    const int ActionCount = 5000;

    /// <summary>Returns each fault once, and the number of different screens seen.</summary>
    public static (IReadOnlyList<string> Faults, int Screens) FindFaults(int players, int actionCount, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("restless");
        // Port 0 lets the system pick a free one, so the players take the address from the
        // service.
        var service = Service.Start(new() { Address = "127.0.0.1:0", Folder = Path.Combine(folder.FullName, "services") }).Result;
        var all = new RestlessPlayer[players];
        Parallel.For(0, players, i =>
        {
            // Each run fills only its own slot, so the array needs no lock. Players with odd
            // numbers are veterans.
            all[i] = new(Path.Combine(folder.FullName, $"{i}"), service.Url, seed + i, isVeteran: i % 2 > 0);
            all[i].Play(actionCount);
        });
        service.DisposeAsync().AsTask().Wait();
        folder.Delete(recursive: true);
        return ([.. all.SelectMany(player => player.Faults).Distinct()], all.SelectMany(player => player.Seen).Distinct().Count());
    }

    public static IEnumerable<Measure> Run(int seed)
    {
        var (faults, screens) = FindFaults(Players, ActionCount, seed);
        foreach (var fault in faults)
            Console.Error.WriteLine(fault);

        yield return new($"screens and popups seen in {Players * ActionCount:N0} actions", screens, "");
        // With a limit of 0, a single fault fails the measure.
        yield return new("  faults", faults.Count, "", 0);
    }
}
