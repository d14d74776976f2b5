namespace Engine.Desktop;

/// <summary>Watches how long pictures take.</summary>
sealed class Pace(double wanted)
{
    const int Pictures = 180;

    /// <summary>Longer than this, something else held the window up.</summary>
    const double Stall = 0.25;

    readonly double[] times = new double[Pictures];
    int count;

    /// <summary>True when most of the last pictures came too late.</summary>
    public bool IsTooSlow(double seconds)
    {
        if (seconds > Stall)
            return false;

        times[count++] = seconds;
        if (count < Pictures)
            return false;

        count = 0;
        Array.Sort(times);
        return times[Pictures / 2] > wanted * 1.25;
    }
}
