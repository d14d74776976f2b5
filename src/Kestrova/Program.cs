using Engine.Desktop;
using Kestrova;
using Kestrova.Benchmarks.Online;
using Services;

CallersConsole.Join();
Switches? switches = null;
try
{
    return args switch
    {
        [ServiceProgram.ServeSwitch, .. var rest] => await ServiceProgram.Run(rest),
        [EarningPlayer.CommandOption, var folder, var services] => EarningPlayer.Run(folder, services),
        _ => Start.Run(switches = Switches.Parse(args)),
    };
}
catch (FormatException problem)
{
    Remark.Write(problem.Message);
    return 2;
}
catch (Exception problem) when (problem is DesktopProblem or IOException or UnauthorizedAccessException)
{
    Remark.Write(problem.Message);
    if (switches?.IsForPlayer == true)
        GameWindow.ShowMessage(Start.Title, problem.Message);   // a player who starts the game by a click sees no console

    return 3;
}
