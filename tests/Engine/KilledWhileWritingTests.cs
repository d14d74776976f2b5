using System.Diagnostics;

namespace Engine.Tests;

public class KilledWhileWritingTests
{
    const int Rounds = 40;

    /// <summary>
    /// Each round kills a program at a random moment in the middle of its writes. The program (tests/KilledWriter) writes a text that begins with a number,
    /// then the number itself, confirms both, and goes on with the next number.
    /// </summary>
    [Fact]
    public void No_confirmed_value_is_ever_lost()
    {
        var folder = Directory.CreateTempSubdirectory("killed").FullName;
        var random = new Random(3);
        for (var round = 0; round < Rounds; round++)
        {
            var lastConfirmedNumber = WriteUntilKilled(folder, random.Next(1, 60));
            using var prefs = new PrefStore(GameFolders.In(folder), new GameLog());
            var number = Assert.IsType<int>(prefs.Get("number"));
            Assert.InRange(number, lastConfirmedNumber, lastConfirmedNumber + 1);
            Assert.Matches($"^({number}|{number + 1})x", Assert.IsType<string>(prefs.Get("text")));
        }

        Directory.Delete(folder, true);
    }

    static int WriteUntilKilled(string folder, int writes)
    {
        var writer = Path.Combine(AppContext.BaseDirectory, "KilledWriter.dll");
        using var process = Process.Start(new ProcessStartInfo("dotnet", [writer, folder])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;
        var output = process.StandardOutput.BaseStream;
        var last = 0;
        var number = new byte[4];
        for (var i = 0; i < writes && output.ReadAtLeast(number, 4, false) == 4; i++)
            last = BitConverter.ToInt32(number);

        process.Kill();
        while (output.ReadAtLeast(number, 4, false) == 4)
            last = BitConverter.ToInt32(number);

        process.WaitForExit();
        return last;
    }
}
