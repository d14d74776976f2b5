namespace Kestrova;

/// A challenge that can come up in a match. The achievement with its key says what to do.
public sealed class PVP_ChallengesData : StaticRecord, IStaticJsonGameData
{
    public int OrderID;
    public bool IsClearAllUnits;
    public CHALLENGE_DIFFICULTY Difficulty;

    protected override string ClientIdPrefix => "PvpStatic_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (PvpChallengesJsonData)data;
        (pk, OrderID, IsClearAllUnits) = (row.pk, row.OrderId, row.IsClearAllUnits);
        Difficulty = Utility.ParseEnum(CHALLENGE_DIFFICULTY.EASY, row.Difficulty);
    }
}
