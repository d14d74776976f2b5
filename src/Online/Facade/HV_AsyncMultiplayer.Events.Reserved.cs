/*
 * Keeps signals for rewards, messages and a league available to listeners, in the same pairs of
 * success and failure as the working topics. Code may subscribe to them, but must not wait for
 * them to continue.
 */
namespace Kestrova;

/// <summary>Nothing raises these: the server doesn't tell of such things yet.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Rewards, string?> OnGetRewardsSuccessEvent = new();
    public static readonly Signal<HV_Reward, string?> OnGiveRewardSuccessEvent = new();
    public static readonly Signal<HV_Reward, string?> OnClaimRewardSuccessEvent = new();
    public static readonly Signal<List<int>, List<int>, List<int>, string?> OnGetMessagesSuccessEvent = new();
    public static readonly Signal<HV_League, int, string?> OnGetLeagueSuccessEvent = new();
    public static readonly Signal<string?> OnSendMessageSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnGetRewardsFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGiveRewardFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClaimRewardFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetMessagesFailureEvent = new();
    /// <summary>
    /// The counterpart of OnGetLeagueSuccessEvent, though its name lacks the 'Get' that the other
    /// fetches have in both names.
    /// </summary>
    public static readonly Signal<int, string, string?> OnLeagueFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSendMessageFailureEvent = new();
}
