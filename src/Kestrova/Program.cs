using Engine.Desktop;
using Kestrova;
using Services;

ParentConsole.Attach();
Switches? switches = null;
try
{
    if (args is [ServiceProgram.ServeSwitch, .. var rest])
        return await ServiceProgram.Run(rest);

    switches = Switches.Parse(args);
    return Start.Run(switches);
}
catch (FormatException problem)
{
    ErrorOutput.Write(problem.Message);
    return 2;
}
catch (Exception problem) when (problem is DesktopException or IOException or UnauthorizedAccessException)
{
    ErrorOutput.Write(problem.Message);
    if (switches?.IsForPlayer == true)
        GameWindow.ShowMessage(Start.Title, problem.Message);   // a player who starts the game by a click sees no console

    return 3;
}
