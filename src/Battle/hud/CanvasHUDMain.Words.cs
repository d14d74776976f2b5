namespace Kestrova;

/// What is said in a mission, and its alerts, one after the other.
public sealed partial class CanvasHUDMain
{
    /// Something to read. What is spoken has a voice.
    sealed record Line(string Words, float Seconds, bool IsSpoken = false);

    /// They wait until the line before has been read: what is said, and the last alert.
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

    /// With the end of the mission they help nobody any more.
    void ForgetWords()
    {
        lines.Clear();
        newest = null;
    }

    /// Of several that come while something is read only the newest is still true then.
    void ShowMissonAlerrt(string alertKey)
    {
        newest = new(alertKey, 1.5f);
        ShowWords();
    }

    void ShowWords()
    {
        if (alert is not { Ended: false })
            alert = StartTask(ShowAllWords());
    }

    Line? Next()
    {
        if (!lines.TryDequeue(out var line))
            (line, newest) = (newest, null);
        return line;
    }

    /// Below the orders: a long line would lie over the last of them.
    Steps ShowAllWords()
    {
        while (Next() is { } line)
        {
            if (FindPart("Facts/Objectives")?.Get<Rectangle>() is { } orders)
                missionAlert.Owner.Top(MathF.Max(AlertTop, orders.Corner.Y + orders.Size.Y + AboveAlert));
            missionAlert.Say(line.Words, Look.Text, line.Seconds);
            if (line.IsSpoken)
                Eye?.Send("PlayMissionLine");
            yield return Seconds(line.Seconds + 1);
        }
    }
}
