namespace HVPlugins.ReedemRewardAPI;

/// <summary>
/// Nothing in the game uses this. The state of a code. All but the description is saved, so that a granted reward isn't lost before the game gives
/// it.
/// </summary>
public sealed class ReedemRewardData
{
    readonly string key;

    public ReedemRewardData(string id)
    {
        Id = id;
        key = "hv_" + id;
        HVPlayerPref.SetString(key, id);
    }

    public string Id { get; }

    /// <summary>The game sets this when it has given the reward to the player.</summary>
    public bool IsCollected
    {
        get => HVPlayerPref.GetBool(key + "_RedeemReward_IsCollected", false);
        set => HVPlayerPref.SetBool(key + "_RedeemReward_IsCollected", value);
    }

    /// <summary>The service knows that the reward has arrived.</summary>
    public bool DidSendAckToServer
    {
        get => HVPlayerPref.GetBool(key + "_RedeemReward_DidSendAckToServer", false);
        internal set => HVPlayerPref.SetBool(key + "_RedeemReward_DidSendAckToServer", value);
    }

    /// <summary>The reward that the game must give.</summary>
    public string? DeveloperData
    {
        get => HVPlayerPref.GetString(key + "_RedeemReward_DeveloperData", null);
        internal set => HVPlayerPref.SetString(key + "_RedeemReward_DeveloperData", value);
    }

    /// <summary>True until the service has granted the reward.</summary>
    public bool IsError
    {
        get => HVPlayerPref.GetBool(key + "_RedeemReward_IsError", true);
        internal set => HVPlayerPref.SetBool(key + "_RedeemReward_IsError", value);
    }

    /// <summary>Why there is no reward; 0 if the reason is unknown, or nothing is wrong. Setting any value, even 0, also sets <see cref="IsError"/>.</summary>
    public Error ErrorCode
    {
        get => (Error)HVPlayerPref.GetInt(key + "_ErrorCode", 0);
        internal set
        {
            IsError = true;
            HVPlayerPref.SetInt(key + "_ErrorCode", (int)value);
        }
    }

    /// <summary>The service's description of the error, or else the game's.</summary>
    public string ErrorDesc
    {
        get
        {
            var hasOwnText = field != "" || ErrorCode == 0;
            return hasOwnText ? field : Util.GetDescription(ErrorCode) ?? "";
        }
        internal set;
    } = "";

    internal void Succeed(string data)
    {
        using var _ = HVPlayerPref.SaveTogether();
        DeveloperData = data;
        ErrorCode = 0;
        IsError = false;
    }

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
