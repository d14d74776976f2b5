namespace Kestrova;

/// <summary>
/// What the radio says about one thing: any of <paramref name="Count"/> lines, read with the sound of a voice, once nobody has spoken for <paramref name="AfterSilence"/>
/// seconds.
/// </summary>
public sealed record RadioLines(Sound? VoiceClip, string Topic, int Count = 4, float AfterSilence = 0)
{
    /// <summary>The keys of all lines.</summary>
    public IEnumerable<string> All => Enumerable.Range(1, Count).Select(Key);

    /// <summary>The key of any line. The clock chooses it: words must not use up the random numbers of the battle.</summary>
    public string PickKey() => Key(1 + (int)(Time.Now * 10) % Count);

    string Key(int number) => $"Radio_{Topic}{number}";
}
