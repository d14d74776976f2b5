namespace Kestrova;

/// A player's progress, as it is saved.
public sealed class PlayerData
{
    public int SessionCount;
    public GameMode SelectedGameMode = GameMode.ChallengMode;
    public string? facebookId;

    public readonly List<PlayerRudidData> unlockedDrones = [];
    public readonly List<PlayerWeaponData> unlockedWeapons = [];
    public string DailyMissionDataString = "";

    /// All the money ever spent, in dollars.
    public double UserInappValueInUSD;

    public List<string> ownedBundleIds = [];
    public List<PlayerModeData> PlayerModeWiseData = [];
    public float experiencePoints;

    public PlayerModeData GetModeSpecificData(GameMode mode)
    {
        if (PlayerModeWiseData.Find(data => data.GMode == mode) is { } known)
            return known;
        var data = new PlayerModeData { GMode = mode };
        PlayerModeWiseData.Add(data);
        return data;
    }
}
