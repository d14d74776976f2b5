using Brevix;

namespace Kestrova;

/// <summary>What a member has staked.</summary>
/// <param name="an">The member's number in the room.</param>
public sealed record WagerData(int an, CurrencyType Type = CurrencyType.None, int Value = 0)
{
    public JsonMap ToJson() => new() { ["an"] = an, ["amount"] = ToJson(Type, Value) };

    public static JsonMap ToJson(CurrencyType type, long value) => new() { ["CType"] = (int)type, ["CVal"] = $"{value}" };

    public static WagerData Read(JsonMap map) => map.Find<JsonMap>("amount") is { } amount
        ? new(PhotonData.GetInt(map, "an"), (CurrencyType)PhotonData.GetInt(amount, "CType"), Utility.ParseStrToInt(amount.Find("CVal", "0"), 0))
        : new(PhotonData.GetInt(map, "an"));
}
