/*
 * Covers a match from its start to the data sent with its result. Begin fills both sides, with the
 * player as the sender; once result is set, SetWinnerAndRevengeState derives the winner and both
 * revenge states from it and the sender's state. Attributes then turns all this into text, so it
 * must be read last. It leaves out empty values and writes states as numbers, so reordering
 * HV_Session_State would change what other games read.
 */
using Result = Kestrova.HV_Result_Type;
using State = Kestrova.HV_Session_State;

namespace Kestrova;

/// <summary>The player's current match, until its result is sent.</summary>
public sealed partial class HV_Session
{
    /// <summary>Begins a match. For a revenge, the sides' states are exchanged.</summary>
    public static HV_Session Begin(HV_User player, HV_User opponent, HV_Session? revenge, HV_League? league)
    {
        var session = new HV_Session { userName = player.userName, leagueName = league?.name ?? "", leagueId = league?.id ?? "" };
        session.from.CopyFrom(player);
        session.to.CopyFrom(opponent);
        if (revenge != null)
        {
            // The avenging player was the receiver before, so old states from = CannotTakeRevenge,
            // to = CanTakeRevenge become from = CanTakeRevenge, to = CannotTakeRevenge.
            // SetWinnerAndRevengeState looks at the sender's state to recognise a revenge.
            session.from.state = revenge.to.state;
            session.to.state = revenge.from.state;
            session.revengeSessionId = revenge.id;
            session.gameType = revenge.gameType;
            // With this flag, a won revenge hands CanTakeRevenge back to the opponent instead of
            // ending in RevengeTaken.
            session.bRevengeLooping = revenge.bRevengeLooping;
        }

        return session;
    }

    /// <summary>Sets the winner, and which side may take revenge.</summary>
    internal void SetWinnerAndRevengeState()
    {
        (from.state, to.state) = (result, from.state) switch
        {
            (Result.Win, State.None) => (State.CannotTakeRevenge, State.CanTakeRevenge),
            (Result.Win, State.CanTakeRevenge) when bRevengeLooping => (State.None, State.CanTakeRevenge),
            (Result.Win or Result.Loss, State.CanTakeRevenge) => (State.RevengeTaken, State.RevengeTaken),
            (Result.Loss, State.None) or (Result.Tie, _) => (State.CannotTakeRevenge, State.CannotTakeRevenge),
            _ => (from.state, to.state),
        };
        // A tie leaves winner empty, which ResultOf reads as a tie for both sides.
        if (result == Result.Tie)
            return;

        // The result is seen from the sender's side, so anything but a win here names the
        // opponent.
        var winningSide = result == Result.Win ? from : to;
        winner = winningSide.userName;
        winnerName = winningSide.name;
    }

    /// <summary>What is sent along with the result; <see cref="populate"/> reads it in the opponent's game.</summary>
    internal Dictionary<string, string> Attributes => new (string Key, string Value)[]
    {
        ("revengeSessionId", revengeSessionId), ("revengeLooping", bRevengeLooping ? "1" : ""),
        ("user_gameData", from.gameData?.ToJson() ?? ""), ("oppn_gameData", to.gameData?.ToJson() ?? ""),
        ("user_profileScores", from.profileScores?.ToJson() ?? ""), ("oppn_profileScores", to.profileScores?.ToJson() ?? ""),
        ("user_customData", from.customData), ("oppn_customData", to.customData),
        ("gameType", gameType), ("leagueName", leagueName), ("leagueId", leagueId), ("group", group), ("customData", customData),
        ("from_state", $"{(int)from.state}"), ("to_state", $"{(int)to.state}"), ("winner", winner),
        ("fromPicUrl", from.picUrl), ("toPicUrl", to.picUrl),
        ("game", eventPointsTotalId), ("brought", eventPointsTotal), ("takesBack", lowersEventScore ? "1" : ""),
    }.Where(entry => entry.Value != "").ToDictionary();
}
