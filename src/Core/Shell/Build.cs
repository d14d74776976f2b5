namespace Kestrova;

/// <summary>How the program was built.</summary>
public static class Build
{
    public static readonly string Version = typeof(Build).Assembly.GetName().Version!.ToString(3);

#if DEBUG
    public static bool IsDevelopment => true;
#else
    public static bool IsDevelopment => false;
#endif
}
