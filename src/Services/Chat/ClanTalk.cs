namespace Services;

/// <summary>What the services' own pilots say in their clans' chats, every few days. It follows from the date alone.</summary>
public sealed class ClanTalk(ServiceData serviceData)
{
    const int TalkInterval = 3 * 86400;
    const int EveningStart = 18 * 3600;
    const int LineInterval = 97;

    sealed record PilotLine(string Pilot, string Text);

    readonly Dictionary<string, PilotLine[][]> talks = serviceData.ReadTable("chat.tsv").GroupBy(row => row[0]).ToDictionary(
        clan => "#" + serviceData.ClanId(clan.Key),
        clan => clan.GroupBy(row => row[1]).Select(talk => talk.Select(row => new PilotLine(serviceData.Pilots.First(pilot => pilot.Name == row[2]).Id, row[4])).ToArray()).ToArray());

    public IEnumerable<string> Channels => talks.Keys;

    internal IEnumerable<ChatChannel.Line> GetLines(string channel, long from, long to)
    {
        if (!talks.TryGetValue(channel, out var all))
            yield break;

        var shift = (int)(KeyedRandom.FromKey(channel).Uniform * TalkInterval);   // not all clans at the same hour
        for (var round = (from - shift) / TalkInterval - 1; round * TalkInterval + shift <= to; round++)
        {
            var sentAt = round * TalkInterval + shift / 86400 * 86400 + EveningStart + shift % 10_000;
            foreach (var line in all[(int)(round % all.Length)])
            {
                if (sentAt > from && sentAt <= to)
                    yield return new("user-" + line.Pilot, sentAt, line.Text);

                sentAt += LineInterval;
            }
        }
    }
}
