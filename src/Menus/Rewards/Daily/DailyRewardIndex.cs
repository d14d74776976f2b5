namespace Kestrova;

/// <summary>Names the calendars of rewards. The player sees the first.</summary>
public sealed class DailyRewardIndex
{
    public List<string> FileNames = [];
}
