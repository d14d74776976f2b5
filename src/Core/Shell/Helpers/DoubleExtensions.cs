namespace Kestrova;

public static class DoubleExtensions
{
    /// <summary>"01H:02M:03S"; whole days don't show.</summary>
    public static string SecondsToHHMMSS(this double seconds) => $"{TimeSpan.FromSeconds(seconds):hh'H:'mm'M:'ss'S'}";
}
