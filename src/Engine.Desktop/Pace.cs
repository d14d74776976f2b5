namespace Engine.Desktop;

/// <summary>Watches how long pictures take.</summary>
sealed class Pace(double targetDuration)
{
    const int PictureCount = 180;

    /// <summary>Longer than this, something else held the window up.</summary>
    const double StallDuration = 0.25;

    readonly double[] times = new double[PictureCount];
    int count;

    /// <summary>True when most of the last pictures came too late.</summary>
    public bool RecordPicture(double seconds)
    {
        if (seconds > StallDuration)
            return false;

        times[count] = seconds;
        count++;
        if (count < PictureCount)
            return false;

        count = 0;
        Array.Sort(times);
        return times[PictureCount / 2] > targetDuration * 1.25;
    }
}
