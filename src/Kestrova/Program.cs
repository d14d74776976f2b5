using Engine.Desktop;
using Kestrova;

if (args is ["--help"])
{
    Console.WriteLine(Switches.Help);
    return 0;
}
try
{
    return Start.Run(Switches.Parse(args));
}
catch (FormatException problem)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}
catch (DesktopProblem problem)
{
    Console.Error.WriteLine(problem.Message);
    return 3;
}
