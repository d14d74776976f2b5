namespace Kestrova;

/// <summary>Takes a returning player to the screen that the others have reached meanwhile.</summary>
public sealed partial class PhotonConnectionHandler
{
    const float MaxReturnTime = 30;

    /// <summary>What was done with the returning player; <see cref="Ended"/> when nothing more is to be done.</summary>
    enum Outcome { Unmoved, Moved, Ended }

    /// <summary>False when nothing more is to be done.</summary>
    bool CatchUpAfterReturn(PhotonPlayerData me)
    {
        var screenForAll = ScreenForAll;
        var shown = ShownScreen;
        var outcome = Follow(screenForAll, shown);
        if (outcome == Outcome.Ended)
            return false;

        if (IsFlying && shown is >= eScreen.Ingame and <= eScreen.MatchStart)
        {
            if (!IsMissionExpired)
                PersistentDataManager.CanFireWeapon = true;

            if (outcome == Outcome.Unmoved && IsMatchOverForPlayer)
                outcome = screenForAll is >= eScreen.Ingame and <= eScreen.ResultPreview ? Preview() : GoTo(eScreen.MatchEnd);
        }

        if (outcome == Outcome.Unmoved)
            SendMemberScreen(me, shown, 0);

        return true;
    }

    Outcome Follow(eScreen screenForAll, eScreen shown) => (screenForAll, shown) switch
    {
        (eScreen.Home or eScreen.MatchMaking or eScreen.PreFight, _) when shown < screenForAll => MoveToScreenForAll(),
        (>= eScreen.Ingame and <= eScreen.MatchStart, <= eScreen.PreFight) => IsTooLateToReturn ? RefuseLateReturn() : MoveToScreenForAll(),
        (>= eScreen.Ingame and <= eScreen.MatchStart, <= eScreen.MatchStart) when shown <= screenForAll => FollowFlight(isBehind: shown < screenForAll),
        (eScreen.ResultPreview, >= eScreen.Ingame and <= eScreen.MatchStart) => FollowFlight(isBehind: false),
        (>= eScreen.Ingame and <= eScreen.ResultPreview, eScreen.ResultPreview) => IsMissionExpired ? GoTo(eScreen.MatchEnd) : Outcome.Unmoved,
        (eScreen.ResultPreview, <= eScreen.PreFight) => GoTo(eScreen.Home),
        (>= eScreen.MatchEnd and <= eScreen.WagerRewards, >= eScreen.Ingame and <= eScreen.MatchEnd) => GoTo(eScreen.MatchEnd),
        (>= eScreen.MatchEnd and <= eScreen.WagerRewards, <= eScreen.PreFight or eScreen.OTOScreen) => GoTo(eScreen.Home),   // OTOScreen: the one-time offer
        (eScreen.Home, >= eScreen.Ingame and <= eScreen.ResultPreview) => GoTo(eScreen.MatchEnd),
        (eScreen.Home, >= eScreen.PlayWithFriends and <= eScreen.PreFight or eScreen.MatchEnd or eScreen.OTOScreen) => GoTo(eScreen.Home),
        _ => Outcome.Unmoved,
    };

    static bool IsTooLateToReturn => PhotonManager.Instance!.MatchTimeElapsed > MaxReturnTime;

    static Outcome GoTo(eScreen screen)
    {
        SwitchTo(screen);
        return Outcome.Moved;
    }

    static Outcome MoveToScreenForAll()
    {
        CatchUp();
        return Outcome.Moved;
    }

    static Outcome Preview()
    {
        PreviewResult();
        return Outcome.Moved;
    }

    Outcome RefuseLateReturn()
    {
        RefundAndGoToHome("TOO_LATE", bRefund: true);
        return Outcome.Ended;
    }

    Outcome FollowFlight(bool isBehind)
    {
        if (!IsMatchStarted)
            return AwaitStart(isBehind);

        return FollowMissionState(isBehind ? MoveToScreenForAll : () => Outcome.Unmoved);
    }

    Outcome AwaitStart(bool isBehind)
    {
        var hasStarted = CheckForPlayerLaggingBehind();
        if (hasStarted)
            return isBehind ? Outcome.Ended : Outcome.Unmoved;

        ScheduleStartCheck();
        return isBehind ? MoveToScreenForAll() : Outcome.Unmoved;
    }

    /// <summary>Follows the mission, which knows whether this player's part in the match is over.</summary>
    Outcome FollowMissionState(Func<Outcome> fallback) => MissionManagerScript.GetMissionState() switch
    {
        MissionState.Failed_ChallengesNotCompleted or MissionState.PVP_Preview_Result or MissionState.Failed_RudidKilled => Preview(),
        MissionState.Count_Down or MissionState.InProgress => IsMatchOverForPlayer ? Preview() : fallback(),
        _ => GoTo(eScreen.MatchEnd),
    };
}
