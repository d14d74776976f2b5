using Brevix;

namespace Kestrova;

/// <summary>A member's progress in one challenge of a match.</summary>
public sealed class PVP_ChallengeProgression(float elapsedTime, int pki, PVP_CHALLENGE_STATUS status)
{
    /// <summary>The status.</summary>
    public PVP_CHALLENGE_STATUS s { get; private set; } = status;

    /// <summary>Index of the challenge in the match.</summary>
    public int pki { get; } = pki;

    /// <summary>Seconds that the challenge took; 0 until it has ended.</summary>
    public double tt { get; private set; } = TimeOf(elapsedTime, status);

    /// <summary>Points: 1 for a completed or skipped challenge.</summary>
    public int ps => s is PVP_CHALLENGE_STATUS.Completed or PVP_CHALLENGE_STATUS.Skipped ? 1 : 0;

    public bool IsFinished => s >= PVP_CHALLENGE_STATUS.Completed;

    static double TimeOf(float elapsedTime, PVP_CHALLENGE_STATUS status) =>
        status >= PVP_CHALLENGE_STATUS.Completed ? Math.Round((double)Math.Max(0, elapsedTime), 4) : 0;

    /// <summary>True when the status has gone up.</summary>
    public bool Advance(float elapsedTime, PVP_CHALLENGE_STATUS status)
    {
        var isNews = status > s;
        if (isNews)
            s = status;

        tt = TimeOf(elapsedTime, s);
        return isNews;
    }

    public JsonMap ToJson() => new() { ["s"] = (int)s, ["pki"] = pki, ["tt"] = tt, ["ps"] = ps };

    public static PVP_ChallengeProgression Read(JsonMap map) =>
        new((float)Convert.ToDouble(map["tt"]), PhotonData.GetInt(map, "pki"), (PVP_CHALLENGE_STATUS)PhotonData.GetInt(map, "s"));
}
