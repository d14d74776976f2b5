/*
 * Chooses by the arguments what this process does: run a service, run an earning player, or parse
 * options and run the benchmarks. Each path returns its exit code; a FormatException or
 * DesktopException prints its message and gives 2.
 */
using Engine.Desktop;
using Kestrova;
using Kestrova.Benchmarks;
using Kestrova.Benchmarks.Online;
using Services;

try
{
    switch (args)
    {
        // benchmarks start these two programs as processes of their own, and kill them
        case [ServiceProgram.ServeSwitch, .. var rest]:
            return await ServiceProgram.Run(rest);
        case [EarningPlayer.CommandOption, var folder, var services]:
            return EarningPlayer.Run(folder, services);
        default:
            var options = BenchOptions.Parse(args);
            GameParts.Register();
            return Bench.Run(options, Console.Out);
    }
}
catch (Exception problem) when (problem is FormatException or DesktopException)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}
