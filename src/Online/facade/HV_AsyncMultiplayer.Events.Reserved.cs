/*
 * Holds signals for rewards, messages and a single league, which the game can subscribe to but
 * won't hear from.
 */
namespace Kestrova;

/// Nothing raises these: the server doesn't tell of such things yet.
public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Rewards, string?> OnGetRewardsSuccessEvent = new();
    public static readonly Signal<HV_Reward, string?> OnGiveRewardSuccessEvent = new(), OnClaimRewardSuccessEvent = new();
    public static readonly Signal<List<int>, List<int>, List<int>, string?> OnGetMessagesSuccessEvent = new();
    public static readonly Signal<HV_League, int, string?> OnGetLeagueSuccessEvent = new();
    public static readonly Signal<string?> OnSendMessageSuccessEvent = new();
    /// <summary>
    /// OnLeagueFailureEvent goes with OnGetLeagueSuccessEvent although it lacks the Get; the other
    /// five match their success signals by name.
    /// </summary>
    public static readonly Signal<int, string, string?> OnGetRewardsFailureEvent = new(), OnGiveRewardFailureEvent = new(),
        OnClaimRewardFailureEvent = new(), OnGetMessagesFailureEvent = new(), OnLeagueFailureEvent = new(), OnSendMessageFailureEvent = new();
}
