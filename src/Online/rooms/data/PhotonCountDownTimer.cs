using Brevix;
using System.Globalization;

namespace Kestrova;

/// The countdown that all members see, one at a time. Only the master starts it.
public sealed class PhotonCountDownTimer
{
    public const string Key = "<CDT>";

    const int ShortestToExtend = 2;

    /// The tag, the start in milliseconds on the server's clock, and the length in seconds.
    string t;
    int st, l;
    double timeRemaining;

    public PhotonCountDownTimer(int start, int limit, string? tag) => (st, l, t) = (start, limit, tag ?? "");

    public string Tag => t;
    public int StartTime => st;
    public int Limit => l;
    public int EndTime => unchecked(st + l * 1000);
    public int TimeElapsed => l < 1 ? 0 : unchecked(PhotonManager.ServerTime - st);
    public double TimeRemaining => l < 1 ? 0 : l - unchecked(PhotonManager.ServerTime - st) / 1000.0;
    public double RemainingTime => Math.Min(l, TimeRemaining);

    /// True if the start is still ahead on this client's clock.
    public bool IsWrongTimer => TimeRemaining > l;
    public bool IsTimerRunning => l >= 1 && TimeRemaining > 0;
    public bool IsValid => l > 0;
    public string CountDown => TimeRemaining.ToString("n0", CultureInfo.InvariantCulture);

    /// Reads a countdown, which may have ended already.
    public static PhotonCountDownTimer? Create(string? text)
    {
        if (WireJson.Read(text) is not { } map)
            return null;
        try
        {
            var timer = new PhotonCountDownTimer(PhotonData.Whole(map, "st"), PhotonData.Whole(map, "l"), map.Find<string>("t"));
            if (!timer.IsTimerRunning)
                timer.timeRemaining = -1;
            return timer;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    public string Serialize() => WireJson.Write(new JsonMap { ["t"] = t, ["st"] = st, ["l"] = l });

    public bool Extend(int extendLimit)
    {
        if (l < 1 || extendLimit < 1 || TimeRemaining <= ShortestToExtend || IsWrongTimer)
            return false;
        l += extendLimit;
        return Send();
    }

    bool Send() => PhotonManager.Instance!.Client.WriteRoom(
        new() { [Key] = Serialize(), [PhotonManager.LastTimestampKey] = PhotonManager.ServerTime });

    /// Restarts a countdown whose start is still ahead; the master then sends the new start to all.
    public void Update()
    {
        if (l < 0 || timeRemaining < 0)
            return;
        timeRemaining = TimeRemaining;
        if ((int)timeRemaining > l)
        {
            st = PhotonManager.ServerTime;
            timeRemaining = TimeRemaining;
            if (PhotonManager.IsMaster)
                Send();
        }
        else if (timeRemaining <= 0)
        {
            timeRemaining = -1;
            PhotonManager.OnCountDownEnded.Raise(st, l, t);
        }
    }

    public void Clear() => (t, st, l, timeRemaining) = ("", 0, -1, -1);
}
