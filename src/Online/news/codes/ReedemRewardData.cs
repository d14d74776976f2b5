namespace HVPlugins.ReedemRewardAPI;

/// How far a code has come. All but the description is kept, so that a reward that was granted isn't lost before it was given.
public sealed class ReedemRewardData
{
    readonly string key;

    public ReedemRewardData(string id)
    {
        (Id, key) = (id, "hv_" + id);
        HVPlayerPref.SetString(key, id);
    }

    public string Id { get; }

    /// The game has given it to the player; the game says so.
    public bool IsCollected
    {
        get => HVPlayerPref.GetBool(key + "_RedeemReward_IsCollected", false);
        set => HVPlayerPref.SetBool(key + "_RedeemReward_IsCollected", value);
    }

    /// The service knows that it was taken.
    public bool DidSendAckToServer
    {
        get => HVPlayerPref.GetBool(key + "_RedeemReward_DidSendAckToServer", false);
        internal set => HVPlayerPref.SetBool(key + "_RedeemReward_DidSendAckToServer", value);
    }

    /// What the game is to give.
    public string? DeveloperData
    {
        get => HVPlayerPref.GetString(key + "_RedeemReward_DeveloperData", null);
        internal set => HVPlayerPref.SetString(key + "_RedeemReward_DeveloperData", value);
    }

    /// Until the service has said yes.
    public bool IsError
    {
        get => HVPlayerPref.GetBool(key + "_RedeemReward_IsError", true);
        internal set => HVPlayerPref.SetBool(key + "_RedeemReward_IsError", value);
    }

    public Error ErrorCode
    {
        get => (Error)HVPlayerPref.GetInt(key + "_ErrorCode", 0);
        internal set
        {
            IsError = true;
            HVPlayerPref.SetInt(key + "_ErrorCode", (int)value);
        }
    }

    /// In the service's words, if it had any.
    public string ErrorDesc { get => field != "" || ErrorCode == 0 ? field : Util.GetDescription(ErrorCode) ?? ""; internal set; } = "";

    internal void Succeed(string data)
    {
        using var _ = HVPlayerPref.SaveTogether();
        DeveloperData = data;
        ErrorCode = 0;
        IsError = false;
    }

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
