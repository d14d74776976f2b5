namespace Kestrova;

/// How the program was built.
public static class Build
{
#if DEBUG
    public static bool IsDevelopment => true;
#else
    public static bool IsDevelopment => false;
#endif
}
