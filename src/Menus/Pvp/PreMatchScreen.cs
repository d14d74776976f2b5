namespace Kestrova;

/// <summary>The players of a match on their cards, before it begins. The master's game decides when all go on.</summary>
public abstract class PreMatchScreen : Q_Panel
{
    protected const byte MaxPlayers = 5;

    /// <summary>The fewest seconds between the decision to go on and the next screen.</summary>
    protected const float minSwitchTime = 3;

    protected readonly List<PlayerCardData> cards = [];

    /// <summary>The time at which all go on; null until that is decided.</summary>
    protected float? nextScreenTime;

    protected bool areCardsOutdated = true;

    protected static PhotonConnectionHandler? Session => PhotonConnectionHandler.Instance;
    protected static PVP_MultiplayerData MultiplayerData => PVP_ChallengesManager.Self.MultiplayerData;
    protected static bool IsPlayWithFriends => Session is { IsPlayWithFriends: true };
    protected static bool IsHost => PhotonManager.IsMaster;
    protected static bool IsPaid => Session is { FightCostDeducted: true } && MatchEntry.GetPrice(Mode) != null;
    static PVPFightData.eFightMode Mode => IsPlayWithFriends ? PVPFightData.eFightMode.Friends : PVPFightData.eFightMode.Online;

    /// <summary>Tells this screen's countdown from those of other screens.</summary>
    protected abstract string CountdownTag { get; }

    protected PhotonCountDownTimer? CountDown => PhotonManager.Instance?.CountDownTimer is { } timer && timer.Tag == CountdownTag ? timer : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(PhotonManager.OnPlayerConnected, (_, _, _) => areCardsOutdated = true);
        Listen(PhotonManager.OnPlayerDataChanged, (_, _, _) => areCardsOutdated = true);
        Listen(PhotonManager.OnPlayerDisconnected, (_, _, _) => areCardsOutdated = true);
        Listen(PhotonManager.OnRoomDataChanged, (_, _) => areCardsOutdated = true);
        Listen(PhotonManager.OnBotsDataChanged, () => areCardsOutdated = true);
        Listen(PhotonManager.OnMasterChanged, _ => areCardsOutdated = true);
        Listen(PhotonManager.OnCountDownEnded, (_, _, tag) =>
        {
            if (tag == CountdownTag)
                GoToNextScreen();
        });
    }

    protected override void OnFrame()
    {
        if (!areCardsOutdated)
            return;

        areCardsOutdated = false;
        ShowPilots();
    }

    protected abstract void ShowPilots();

    /// <summary>Ends the waiting: sets <see cref="nextScreenTime"/>. The screen changes only then.</summary>
    protected abstract void GoToNextScreen();

    /// <summary>The card of this player, or else a free one, if possible the one with their number.</summary>
    protected PlayerCardData? CardOf(int actorNumber) => cards.Find(card => card.ActorNo == actorNumber)
        ?? cards.Skip(actorNumber - 1).Concat(cards).FirstOrDefault(card => card.ActorNo < 0);

    protected string TimeLeft
    {
        get
        {
            if (nextScreenTime != null)
                return MatchViews.FormatClock(0);

            return CountDown is { } timer ? MatchViews.FormatClock(Math.Ceiling(timer.RemainingTime)) : "–:––";
        }
    }

    /// <summary>Leaves the room. Asks first if the player would lose the price of their seat.</summary>
    protected static void Leave()
    {
        if (IsPlayWithFriends && IsPaid && PhotonManager.IsUserActive)
            MatchEntry.ConfirmLeaving(Mode, Session!.LeaveRoom);
        else
            Session?.LeaveRoom();
    }

    public override bool GoBack()
    {
        Leave();
        return true;
    }
}
