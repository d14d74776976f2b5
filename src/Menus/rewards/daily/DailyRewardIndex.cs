namespace Kestrova;

/// Names the calendars of rewards. The player sees the first.
public sealed class DailyRewardIndex
{
    public List<string> FileNames = [];
}
