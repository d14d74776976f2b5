using Brevix;
using System.Globalization;

namespace Kestrova;

/// <summary>The countdown that all members see, one at a time. Only the master starts it.</summary>
public sealed class PhotonCountDownTimer
{
    public const string Key = "<CDT>";

    const int MinTimeToExtend = 2;   // seconds

    /// <summary>The tag.</summary>
    string t;

    /// <summary>The start, in milliseconds on the server's clock.</summary>
    int st;

    /// <summary>The length in seconds.</summary>
    int l;

    /// <summary>The remaining seconds at the last update; -1 once the countdown has ended.</summary>
    double timeRemaining;

    public PhotonCountDownTimer(int start, int limit, string? tag)
    {
        st = start;
        l = limit;
        t = tag ?? "";
    }

    public string Tag => t;

    /// <summary>In milliseconds on the server's clock.</summary>
    public int StartTime => st;

    /// <summary>In seconds.</summary>
    public int Limit => l;

    /// <summary>In milliseconds on the server's clock.</summary>
    public int EndTime => unchecked(st + Limit * 1000);

    /// <summary>In milliseconds.</summary>
    public int TimeElapsed => Limit < 1 ? 0 : unchecked(PhotonManager.ServerTime - st);

    /// <summary>In seconds; more than <see cref="Limit"/> while the start is still ahead.</summary>
    public double TimeRemaining => Limit < 1 ? 0 : Limit - unchecked(PhotonManager.ServerTime - st) / 1000.0;

    /// <summary>In seconds, at most <see cref="Limit"/>.</summary>
    public double RemainingTime => Math.Min(Limit, TimeRemaining);

    /// <summary>True if the start is still ahead on this client's clock.</summary>
    public bool IsWrongTimer => TimeRemaining > Limit;
    public bool IsTimerRunning => Limit >= 1 && TimeRemaining > 0;
    public bool IsValid => Limit > 0;
    public string CountDown => TimeRemaining.ToString("n0", CultureInfo.InvariantCulture);

    /// <summary>Reads a countdown, which may have ended already.</summary>
    public static PhotonCountDownTimer? Create(string? text)
    {
        if (WireJson.Read(text) is not { } map)
            return null;

        try
        {
            var timer = new PhotonCountDownTimer(PhotonData.GetInt(map, "st"), PhotonData.GetInt(map, "l"), map.Find<string>("t"));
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
        if (Limit < 1 || extendLimit < 1 || TimeRemaining <= MinTimeToExtend || IsWrongTimer)
            return false;

        l += extendLimit;
        return Send();
    }

    bool Send() => PhotonManager.Instance!.Client.WriteRoom(
        new() { [Key] = Serialize(), [PhotonManager.LastTimestampKey] = PhotonManager.ServerTime });

    /// <summary>Restarts a countdown whose start is still ahead; the master then sends the new start to all.</summary>
    public void Update()
    {
        if (Limit < 0 || timeRemaining < 0)
            return;   // the countdown was cleared, or has ended

        timeRemaining = TimeRemaining;
        if ((int)timeRemaining > Limit)
        {
            st = PhotonManager.ServerTime;
            timeRemaining = TimeRemaining;
            if (PhotonManager.IsMaster)
                Send();
        }
        else if (timeRemaining <= 0)
        {
            timeRemaining = -1;
            PhotonManager.OnCountDownEnded.Raise(st, Limit, t);
        }
    }

    public void Clear()
    {
        t = "";
        st = 0;
        l = -1;
        timeRemaining = -1;
    }
}
