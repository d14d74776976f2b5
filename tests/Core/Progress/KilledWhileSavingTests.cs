/*
 * Checks that a save survives the sudden end of the program at any moment. A second program,
 * KilledWriter, saves again and again and reports the number of confirmed saves through a
 * memory-mapped file. The test pauses it many times, copies its files while it stands still, lets
 * it go on and loads the copy in a game of its own. The loaded progress must be a whole save and
 * no older than the last confirmed one.
 */
using System.Diagnostics;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;
using Kestrova.Benchmarks.Online;

namespace Kestrova.Tests;

public class KilledWhileSavingTests
{
    const int PauseCount = 1000;
    /// <summary>
    /// These are the numbers of SIGSTOP and SIGCONT on common Linux platforms. Other systems number
    /// them differently.
    /// </summary>
    const int StopSignal = 19;
    const int ContinueSignal = 18;

    [DllImport("libc")]
    static extern int kill(int process, int signal);

    /// <summary>Pauses the program instead of killing it: the files on the disk are then the same as after a kill.</summary>
    [LinuxFact]
    public void The_last_confirmed_save_is_found_at_whatever_moment_the_program_ends()
    {
        var folder = Directory.CreateDirectory($"/dev/shm/{Guid.NewGuid():N}");   // in memory, since a disk takes long for so many flushes
        var player = folder.CreateSubdirectory("player");
        var copy = Path.Combine(folder.FullName, "copy");
        var savedCountFile = Path.Combine(folder.FullName, "confirmed");
        // An empty file can't be mapped, so it gets the four bytes of one int, which starts at 0.
        File.WriteAllBytes(savedCountFile, new byte[4]);
        using var sharedFile = MemoryMappedFile.CreateFromFile(savedCountFile, FileMode.Open);
        using var count = sharedFile.CreateViewAccessor();
        using var writer = Process.Start(new ProcessStartInfo("dotnet",
            [Path.Combine(AppContext.BaseDirectory, "KilledWriter.dll"), "progress", player.FullName, savedCountFile])
        {
            RedirectStandardInput = true, Environment = { ["DOTNET_SYSTEM_IO_DISABLEFILELOCKING"] = "1" },   // so that its files can be copied
        })!;
        ChildProcessGuard.KillWithParent(writer, folder.FullName);
        try
        {
            // The wait also ends when the writer has exited, so that a crash at the start is
            // reported at once by the next assertion and not after the whole timeout.
            Assert.True(SpinWait.SpinUntil(() => count.ReadInt32(0) > 0 || writer.HasExited, TestTimeout.Max), "The program saves nothing.");
            Assert.False(writer.HasExited, "The program has ended by itself.");
            for (var i = 0; i < PauseCount; i++)
            {
                kill(writer.Id, StopSignal);
                // The signal takes effect some time after kill returns. A copy made before that
                // could mix files from different moments.
                Assert.True(SpinWait.SpinUntil(() => StandsStill(writer), TestTimeout.Max), "The program can't be paused.");
                // Count and files are both read while the writer stands still, so they belong to
                // the same moment.
                var savedCount = count.ReadInt32(0);
                TestFolder.Copy(player.FullName, copy);
                // The writer goes on while the copy is loaded, so the next pause meets it at
                // another point.
                kill(writer.Id, ContinueSignal);
                var (tokens, experience) = Load(copy);
                // Different numbers would mean that the copy mixes two saves.
                Assert.Equal(tokens, experience);
                // With 7 confirmed saves, 7 or 8 may be found: the eighth can be on the disk
                // before the writer has raised the count.
                Assert.InRange(tokens, savedCount, savedCount + 1);
            }
        }
        finally
        {
            writer.Kill();
            writer.WaitForExit();
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Whether all threads are in the state "T", which follows the program's name in brackets.</summary>
    static bool StandsStill(Process process)
    {
        try
        {
            // A line reads like "12 (name) T 1". The name may itself contain ") ", so the last
            // piece of the split is taken, and its first character is the state.
            return Directory.EnumerateDirectories($"/proc/{process.Id}/task").All(thread => File.ReadAllText($"{thread}/stat").Split(") ")[^1][0] == 'T');
        }
        catch (IOException)
        {
            return false;   // a thread has just ended
        }
    }

    static (int Tokens, int Experience) Load(string player)
    {
        using var game = new Game(folders: GameFolders.In(player));
        PersistentDataManager.LoadPlayerData("", "");
        return (PersistentDataManager.GetCurrencyOwned("BattleTokens"), (int)PersistentDataManager.GetPlayerExperiencePoints());
    }
}
