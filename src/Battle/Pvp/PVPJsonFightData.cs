namespace Kestrova;

/// <summary>The rules of a match as they stand in the file.</summary>
public sealed class PVPJsonFightData
{
    public string EventName = "";

    /// <summary>The class of the match: the name of a <see cref="PVPFightData.ePVPEventType"/>, such as BRONZE.</summary>
    public string EventType = "";

    public string MissionPK = "";
    public string RudidPK = "";

    /// <summary>How far the drone's stats are upgraded: the name of a <see cref="PVPFightData.DRONELOADOUT"/>. It has nothing to do with weapons.</summary>
    public string RudidLoadOut = "";

    public bool isActive;
    public bool RandChallengeOrder;
    public bool UseChallengePool;
    public bool IsWagerAllowed;
    public int MissionDuration;

    /// <summary>Seconds of pause before each next challenge.</summary>
    public int ChallengeDiffTime;

    /// <summary>A percentage for the radar. Nothing in the game acts on it.</summary>
    public int OverRideRaderPerc;
    public int NoofChallenges;

    /// <summary>The price of a match, in the currency <see cref="EntryCostCurrencyType"/>.</summary>
    public int CurrencyValue;
    public int WagerValue;
    public string? ChallengeDifficultyScope;
    public string? GlobalChallengeDifficulty;
    public string? EntryCostCurrencyType;
    public string? WagerCurrencyType;
    public string[]? ChallengeDifficulty;
    public string[]? ChallengePK;

    /// <summary>The rewards for each completed challenge.</summary>
    public string[]? ProgRewards;

    public string[]? EligibilityType;
    public string[]? EligiblityValue;
    public string[]? Rewards_Rank1;
    public string[]? Rewards_Rank2;
    public string[]? Rewards_Rank3;
    public string[]? Rewards_Rank4;
    public string[]? Rewards_Rank5;

    /// <summary>Percent of the pot for each place, the first place first.</summary>
    public int[]? WagerPercentage;

    /// <summary>Trophies won at each place, the first place first. A negative number is lost.</summary>
    public int[]? Trophies_Win_Lose;
}
