namespace Kestrova;

/// What can be tuned from afar, with the values that hold until then.
public sealed class HVGameVariable
{
    static readonly PerGame<HVGameVariable> variables = new();

    public static HVGameVariable Instance => variables.Value;

    /// Dollars spent: interstitial ads stop at the lower limit, rewarded ones at the upper.
    public float IAPLowerLimit = 0.99f, IAPUpperLimit = 4.99f;
    public double[] MinnowsRange = [0.1, 10], DolphineRange = [10.1, 30], WhalesRange = [30.1, 999];

    public bool ISDebugLog, EnableRudidRepairFeature = true, isDailyMissionEnable = true;

    /// No tutorial yet, so a new player starts in the menu.
    public bool IsFTUESKIP = true;

    /// The part of a mission's cash that a repeated victory pays.
    public float StoryModeStandardRewardPercent = 0.1f, ChallengeModeStandardRewardPercent = 0.1f;

    /// Percent that an early buyer pays on top for each level that he lacks.
    public float PlayerLevelWiseImportPremium = 5;

    public void Init(bool isAbTesting) { }

    public float GetPremiumPercentage(int weaponTierNo, int ImportingTierNo) => 0;
}
