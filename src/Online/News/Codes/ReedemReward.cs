using System.Text.Json.Nodes;

namespace HVPlugins.ReedemRewardAPI;

/// <summary>
/// Nothing in the game uses this. Exchanges a code for a reward, once. Then confirms to the service that the reward has arrived. The game gives it,
/// and sets IsCollected.
/// </summary>
public static class ReedemReward
{
    const string ServicePath = "hvgamesapi/redeemReward";
    const string LogPrefix = "ReedemReward->>";
    const int Timeout = 30;
    const Error NetworkError = Error.E000;
    const Error AlreadyClaimedError = Error.E003;

    sealed record Reply(string? status = null, string? developerData = null, string? code = null, string? message = null);

    /// <summary>Calls back once, also after a failure.</summary>
    public static void Reedem(string id, Action<ReedemRewardData>? callback)
    {
        var reward = new ReedemRewardData(id);
        if (reward.IsCollected)
            reward.ErrorCode = AlreadyClaimedError;

        var wasGranted = !reward.IsError;   // IsError is saved, and true until the reward is granted
        if (wasGranted || reward.ErrorCode == AlreadyClaimedError)
        {
            End(reward, callback);
            return;
        }

        Ask(reward, "reedemReward", reply =>
        {
            Read(reward, reply);
            End(reward, callback);
        });
    }

    static void Read(ReedemRewardData reward, Reply reply)
    {
        switch (reply.status?.ToLowerInvariant())
        {
            case "ok":
                reward.Succeed(reply.developerData ?? "");
                break;
            case "error":
                reward.ErrorDesc = reply.message ?? "";
                reward.ErrorCode = ReadError(reply.code);
                break;
            default:
                reward.ErrorCode = 0;   // an unknown error
                break;
        }
    }

    static Error ReadError(string? code)
    {
        if (string.IsNullOrEmpty(code))
            return 0;

        return Enum.TryParse<Error>(code, out var error) ? error : NetworkError;
    }

    static void End(ReedemRewardData reward, Action<ReedemRewardData>? callback)
    {
        if (reward is { IsError: false, DidSendAckToServer: false })
            Ask(reward, null, reply => reward.DidSendAckToServer = reply.status?.ToLowerInvariant() == "ok");

        if (reward.IsCollected)
            reward.DeveloperData = null;

        callback?.Invoke(reward);
    }

    /// <summary>Sends a request. Without a type, it confirms that the reward has arrived.</summary>
    static void Ask(ReedemRewardData reward, string? requestType, Action<Reply> answered)
    {
        var requestBody = new JsonObject
        {
            ["uniqueId"] = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            ["gameId"] = ProjectManager.Instance.GameId,
            ["redeemId"] = reward.Id,
        };
        if (requestType != null)
            requestBody["requestType"] = requestType;

        NetworkUtil.WebRequest_Post(OnlineServices.Resolve(ServicePath), requestBody.ToJsonString(), Timeout,
            (encryptedReply, _) => answered(encryptedReply is null
                ? new("error", code: nameof(Error.E000))
                : HVJsonHelper.Deserialize<Reply>(CryptoUtil.DecryptData(encryptedReply)) ?? new()), LogPrefix);
    }
}
