namespace Kestrova;

/// <summary>Takes a player who comes back to where the others have got meanwhile.</summary>
public sealed partial class PhotonConnectionHandler
{
    const float LatestReturn = 30;

    enum Outcome { Unmoved, Moved, Ended }

    /// <summary>False when nothing more is to be done.</summary>
    bool Return(PhotonPlayerData me)
    {
        var shared = Shared;
        var shown = Shown;
        var outcome = Follow(shared, shown);
        if (outcome == Outcome.Ended)
            return false;

        if (IsFlying && shown is >= eScreen.Ingame and <= eScreen.MatchStart)
        {
            if (!IsMissionExpired)
                PersistentDataManager.CanFireWeapon = true;

            if (outcome == Outcome.Unmoved && HasEnded)
                outcome = shared is >= eScreen.Ingame and <= eScreen.ResultPreview ? Preview() : To(eScreen.MatchEnd);
        }

        if (outcome == Outcome.Unmoved)
            Publish(me, shown, 0);

        return true;
    }

    Outcome Follow(eScreen shared, eScreen shown) => (shared, shown) switch
    {
        (eScreen.Home or eScreen.MatchMaking or eScreen.PreFight, _) when shown < shared => GoOn(),
        (>= eScreen.Ingame and <= eScreen.MatchStart, <= eScreen.PreFight) => IsLongUnderWay ? Miss() : GoOn(),
        (>= eScreen.Ingame and <= eScreen.MatchStart, <= eScreen.MatchStart) when shown <= shared => IsMatchStarted
            ? Compare(shown < shared ? GoOn : () => Outcome.Unmoved)
            : AwaitStart(shown < shared),
        (eScreen.ResultPreview, >= eScreen.Ingame and <= eScreen.MatchStart) => IsMatchStarted ? Compare(() => Outcome.Unmoved) : AwaitStart(false),
        (>= eScreen.Ingame and <= eScreen.ResultPreview, eScreen.ResultPreview) => IsMissionExpired ? To(eScreen.MatchEnd) : Outcome.Unmoved,
        (eScreen.ResultPreview, <= eScreen.PreFight) => To(eScreen.Home),
        (>= eScreen.MatchEnd and <= eScreen.WagerRewards, >= eScreen.Ingame and <= eScreen.MatchEnd) => To(eScreen.MatchEnd),
        (>= eScreen.MatchEnd and <= eScreen.WagerRewards, <= eScreen.PreFight or eScreen.OTOScreen) => To(eScreen.Home),
        (eScreen.Home, >= eScreen.Ingame and <= eScreen.ResultPreview) => To(eScreen.MatchEnd),
        (eScreen.Home, >= eScreen.PlayWithFriends and <= eScreen.PreFight or eScreen.MatchEnd or eScreen.OTOScreen) => To(eScreen.Home),
        _ => Outcome.Unmoved,
    };

    static bool IsLongUnderWay => PhotonManager.Instance!.MatchTimeElapsed > LatestReturn;

    static Outcome To(eScreen screen)
    {
        SwitchTo(screen);
        return Outcome.Moved;
    }

    static Outcome GoOn()
    {
        CatchUp();
        return Outcome.Moved;
    }

    static Outcome Preview()
    {
        PreviewResult();
        return Outcome.Moved;
    }

    Outcome Miss()
    {
        RefundAndGoToHome("TOO_LATE", true);
        return Outcome.Ended;
    }

    Outcome AwaitStart(bool isBehind)
    {
        if (CheckForPlayerLaggingBehind())
            return isBehind ? Outcome.Ended : Outcome.Unmoved;

        After(UntilStartIsChecked, nameof(CheckForMatchStart));
        return isBehind ? GoOn() : Outcome.Unmoved;
    }

    /// <summary>Follows the mission, which knows whether this player's part in the match is over.</summary>
    Outcome Compare(Func<Outcome> otherwise) => MissionManagerScript.GetMissionState() switch
    {
        MissionState.Failed_ChallengesNotCompleted or MissionState.PVP_Preview_Result or MissionState.Failed_RudidKilled => Preview(),
        MissionState.Count_Down or MissionState.InProgress => HasEnded ? Preview() : otherwise(),
        _ => To(eScreen.MatchEnd),
    };
}
