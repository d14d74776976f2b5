namespace Kestrova;

/// What the radio says about one thing: any of 'Count' lines, read with the sound of a voice, once nobody has spoken for 'AfterSilence'
/// seconds.
public sealed record RadioLines(Sound? Voice, string About, int Count = 4, float AfterSilence = 0)
{
    /// The keys of all lines.
    public IEnumerable<string> All => Enumerable.Range(1, Count).Select(Key);

    /// The key of any line. The clock chooses it: words must not use up the random numbers of the battle.
    public string Any() => Key(1 + (int)(Time.Now * 10) % Count);

    string Key(int number) => $"Radio_{About}{number}";
}
