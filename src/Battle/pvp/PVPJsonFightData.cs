namespace Kestrova;

/// The rules of a match as they stand in the file.
public sealed class PVPJsonFightData
{
    public string EventName = "", EventType = "", MissionPK = "", RudidPK = "", RudidLoadOut = "";
    public bool isActive, RandChallengeOrder, UseChallengePool, IsWagerAllowed;
    public int MissionDuration, ChallengeDiffTime, OverRideRaderPerc, NoofChallenges, CurrencyValue, WagerValue;
    public string? ChallengeDifficultyScope, GlobalChallengeDifficulty, EntryCostCurrencyType, WagerCurrencyType;
    public string[]? ChallengeDifficulty, ChallengePK, ProgRewards, EligibilityType, EligiblityValue;
    public string[]? Rewards_Rank1, Rewards_Rank2, Rewards_Rank3, Rewards_Rank4, Rewards_Rank5;
    public int[]? WagerPercentage, Trophies_Win_Lose;
}
