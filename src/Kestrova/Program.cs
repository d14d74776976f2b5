using Engine.Desktop;
using Kestrova;
using Services;

try
{
    return args is [GameServices.Switch, .. var switches] ? await ServiceProgram.Run(switches) : Start.Run(Switches.Parse(args));
}
catch (FormatException problem)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}
catch (Exception problem) when (problem is DesktopProblem or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(problem.Message);
    return 3;
}
