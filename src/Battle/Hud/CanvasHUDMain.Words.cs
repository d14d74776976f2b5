namespace Kestrova;

/// <summary>What is said in a mission, and its alerts, one after the other.</summary>
public sealed partial class CanvasHUDMain
{
    /// <summary>A line to read; with <see cref="IsSpoken"/>, the radio speaks it.</summary>
    sealed record Line(string Text, float Seconds, bool IsSpoken = false);

    /// <summary>Lines that wait until the previous one has been read.</summary>
    readonly Queue<Line> lines = new();

    /// <summary>The newest alert. It is shown once all <see cref="lines"/> have been read.</summary>
    Line? newestAlert;
    RunningTask? messageTask;

    /// <summary>Canvas units from the upper edge to an alert. It stands below the list of goals, which a long line would overlap.</summary>
    float AlertTop => FindPart("Facts/Objectives")?.Get<Rectangle>() is { } objectives
        ? MathF.Max(MinAlertTop, objectives.Corner.Y + objectives.Size.Y + AlertGap)
        : MinAlertTop;

    /// <summary>Canvas units from the upper edge to the lower edge of an alert.</summary>
    public float AlertBottom => AlertTop + missionAlert.Get<Rectangle>()!.Size.Y;

    void ListenForMessages()
    {
        Listen(MessageManagerScript.ShowMissonAlerrt, ShowMissonAlerrt);
        Listen(MessageManagerScript.HUDMessageEventList, (texts, duration, _, _) =>
        {
            texts.ForEach(text => lines.Enqueue(new(text, duration, IsSpoken: true)));
            ShowMessages();
        });
    }

    /// <summary>Drops all that waits: after the mission's end it helps nobody any more.</summary>
    void ClearMessages()
    {
        lines.Clear();
        newestAlert = null;
    }

    /// <summary>Shows an alert. Of several that come while something is read only the newest is kept, since the others are out of date by then.</summary>
    void ShowMissonAlerrt(string alertKey)
    {
        newestAlert = new(alertKey, 1.5f);
        ShowMessages();
    }

    void ShowMessages()
    {
        if (messageTask is not { HasEnded: false })
            messageTask = StartTask(ShowAllMessages());
    }

    Line? TakeNextLine()
    {
        if (lines.TryDequeue(out var line))
            return line;

        line = newestAlert;
        newestAlert = null;
        return line;
    }

    /// <summary>Shows all that waits.</summary>
    Steps ShowAllMessages()
    {
        while (TakeNextLine() is { } line)
        {
            missionAlert.Owner.Top(AlertTop);
            missionAlert.Show(line.Text, Look.PrimaryText, line.Seconds);
            if (line.IsSpoken)
                PlayerCamera?.Send("PlayMissionLine");

            yield return Seconds(line.Seconds + 1);
        }
    }
}
