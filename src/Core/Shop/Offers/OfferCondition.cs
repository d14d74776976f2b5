namespace Kestrova;

/// <summary>A condition under which an offer comes up. The value is a level, a session, a place of the game or a mission.</summary>
public sealed record OfferCondition(TriggerPoint Point, int Value)
{
    /// <summary>Reads "PLACEMENT:FTUE_END|LEVEL_UP:5;10". A condition that can't be read never holds.</summary>
    public static List<OfferCondition> ReadAll(string? text) =>
    [
        .. from part in text?.Split('|') ?? []
           let pieces = part.Split(':')
           where pieces.Length == 2
           let point = Utility.ParseEnum(TriggerPoint.NONE, pieces[0].Trim())
           where point != TriggerPoint.NONE
           from value in pieces[1].Split(';')
           select new OfferCondition(point, point switch
           {
               TriggerPoint.PLACEMENT => (int)Utility.ParseEnum(Placement.NONE, value.Trim()),
               TriggerPoint.MISSION_UNLOCK => (int)Utility.ParseEnum(Mission.None, value.Trim()),
               _ => Utility.ParseStrToInt(value.Trim(), 0),
           }),
    ];
}
