namespace Kestrova;

/// <summary>What is said in a mission, and its alerts, one after the other.</summary>
public sealed partial class CanvasHUDMain
{
    /// <summary>Something to read. What is spoken has a voice.</summary>
    sealed record Line(string Words, float Seconds, bool IsSpoken = false);

    /// <summary>What is said, and the newest alert. Both wait until the previous line has been read.</summary>
    readonly Queue<Line> lines = new();
    Line? newest;
    RunningTask? alert;

    void ListenToWords()
    {
        Listen(MessageManagerScript.ShowMissonAlerrt, ShowMissonAlerrt);
        Listen(MessageManagerScript.HUDMessageEventList, (texts, duration, _, _) =>
        {
            texts.ForEach(text => lines.Enqueue(new(text, duration, IsSpoken: true)));
            ShowWords();
        });
    }

    /// <summary>Drops all that waits: after the mission's end it helps nobody any more.</summary>
    void ForgetWords()
    {
        lines.Clear();
        newest = null;
    }

    /// <summary>Shows an alert. Of several that come while something is read only the newest is kept, since the others are out of date by then.</summary>
    void ShowMissonAlerrt(string alertKey)
    {
        newest = new(alertKey, 1.5f);
        ShowWords();
    }

    void ShowWords()
    {
        if (alert is not { HasEnded: false })
            alert = StartTask(ShowAllWords());
    }

    Line? Next()
    {
        if (!lines.TryDequeue(out var line))
        {
            line = newest;
            newest = null;
        }

        return line;
    }

    /// <summary>Shows all that waits, below the list of goals: a long line would lie over its end.</summary>
    Steps ShowAllWords()
    {
        while (Next() is { } line)
        {
            if (FindPart("Facts/Objectives")?.Get<Rectangle>() is { } orders)
                missionAlert.Owner.Top(MathF.Max(AlertTop, orders.Corner.Y + orders.Size.Y + AlertGap));

            missionAlert.Show(line.Words, Look.Text, line.Seconds);
            if (line.IsSpoken)
                Eye?.Send("PlayMissionLine");

            yield return Seconds(line.Seconds + 1);
        }
    }
}
