namespace Services;

/// <summary>What the services' own pilots say in their clans' chats, every few days. It is calculated from the date, so all programs say the same.</summary>
public sealed class BotChat(ServiceData serviceData)
{
    const int Day = 86400;
    const int TalkInterval = 3 * Day;
    const int EveningStart = 18 * 3600;
    const int LineInterval = 97;

    /// <summary>Seconds by which a talk begins later in the evening at most.</summary>
    const int MaxDelay = 10_000;

    sealed record PilotLine(string ClanTag, string Talk, string Pilot, string Text);

    /// <summary>The talks of each clan, by its channel.</summary>
    readonly Dictionary<string, PilotLine[][]> talks = ReadLines(serviceData).GroupBy(line => line.ClanTag).ToDictionary(
        clan => "#" + serviceData.ClanId(clan.Key), clan => clan.GroupBy(line => line.Talk).Select(talk => talk.ToArray()).ToArray());

    public IEnumerable<string> Channels => talks.Keys;

    static IEnumerable<PilotLine> ReadLines(ServiceData serviceData)
    {
        foreach (var row in serviceData.ReadTable("chat.tsv"))
        {
            var pilot = serviceData.Pilots.First(pilot => pilot.Name == row[2]);
            yield return new(ClanTag: row[0], Talk: row[1], pilot.Id, Text: row[4]);
        }
    }

    internal IEnumerable<ChatChannel.Line> GetLines(string channel, long from, long to)
    {
        if (!talks.TryGetValue(channel, out var all))
            yield break;

        // Each clan talks on days of its own, and at its own hour.
        var shift = (int)(KeyedRandom.FromKey(channel).Uniform * TalkInterval);
        var firstEvening = shift / Day * Day + EveningStart + shift % MaxDelay;
        for (var round = (from - shift) / TalkInterval - 1; round * TalkInterval + shift <= to; round++)
        {
            var sentAt = round * TalkInterval + firstEvening;
            foreach (var line in all[(int)(round % all.Length)])
            {
                if (sentAt > from && sentAt <= to)
                    yield return new("user-" + line.Pilot, sentAt, line.Text);

                sentAt += LineInterval;
            }
        }
    }
}
