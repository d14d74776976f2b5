using Brevix;

namespace Kestrova;

/// <summary>A member's record before the match, for their card.</summary>
public sealed class PhotonPlayerStats : PhotonData
{
    public const string Key = "stats";

    static readonly string[] names = ["s1", "s2", "s3", "s4", "s5"];

    public PhotonPlayerStats(int an, bool isBot) : base(Key)
    {
        this.an = an;
        this.isBot = isBot;
        foreach (var name in names)
            data[name] = 0.0;
    }

    /// <summary>The number of wins.</summary>
    public double s1 { get => GetNumber("s1"); set => data["s1"] = value; }

    /// <summary>The number of trophies.</summary>
    public double s2 { get => GetNumber("s2"); set => data["s2"] = value; }

    /// <summary>The average seconds of a match.</summary>
    public double s3 { get => GetNumber("s3"); set => data["s3"] = value; }

    /// <summary>The average share of challenges completed, in percent.</summary>
    public double s4 { get => GetNumber("s4"); set => data["s4"] = value; }

    /// <summary>One less than the most wins in a row; 0 without a win.</summary>
    public double s5 { get => GetNumber("s5"); set => data["s5"] = value; }

    double GetNumber(string name)
    {
        var value = GetValue(name);
        return value is double or long ? Convert.ToDouble(value) : 0;
    }

    protected override PhotonData CreateEmpty() => new PhotonPlayerStats(0, false);

    protected override void CopyEntries(PhotonData other)
    {
        foreach (var name in names)
            data[name] = ((PhotonPlayerStats)other).GetNumber(name);
    }

    public static PhotonPlayerStats? Read(JsonMap? map) => Fill(new PhotonPlayerStats(0, false), map);
}
