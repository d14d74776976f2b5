using Engine.Desktop;
using Kestrova;

try
{
    return Start.Run(Switches.Parse(args));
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
