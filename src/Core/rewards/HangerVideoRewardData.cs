namespace Kestrova;

/// Which visits to the hangar bring a gift for watching a clip.
public sealed class HangerVideoRewardData
{
    public int levelUnlock;

    /// One entry an offer: how much of which currency, at which visit.
    public int[] RewardQty = [], HangerCnt = [];
    public string[] currencyType = [];
    public bool isAddRewardActive;

    /// "level;5:200;Gold:Cash;2:5"
    public void SetHvGameValue(string val)
    {
        var parts = val.Split(';');
        levelUnlock = Utility.ParseStrToInt(parts[0], 0);
        RewardQty = Numbers(1);
        currencyType = List(2);
        HangerCnt = Numbers(3);
        isAddRewardActive = parts.Length >= 4 && RewardQty.Length == currencyType.Length && RewardQty.Length == HangerCnt.Length;

        string[] List(int part) => parts.ElementAtOrDefault(part)?.ToLowerInvariant().Split(':') ?? [];
        int[] Numbers(int part) => Array.ConvertAll(List(part), number => Utility.ParseStrToInt(number, 0));
    }
}
