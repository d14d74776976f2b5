namespace Kestrova;

partial class PlayerCardData
{
    /// <summary>The part of a card that shows its player. Despite the name, it is shown before the match.</summary>
    sealed class ResultScreenData
    {
        const float CountTime = 0.5f;
        const float AwayAlpha = 0.5f;
        const float UnknownAlpha = 0.3f;

        public CanvasGroup m_canvasGroup = null!;
        public Image m_playerIcon = null!;
        public CountryCode m_flagIcon = null!;
        public Text m_playerName = null!;
        public Text m_trophiesValue = null!;
        public Text m_winValue = null!;

        public Text m_disconnected = null!;
        public Text connectedLabel = null!;

        /// <summary>The mark of the player's own card.</summary>
        public SceneObject m_you = null!;
        public bool IsFriendMatch;

        (ulong Wins, ulong Trophies)? shownStats;

        public void Clear()
        {
            shownStats = null;
            m_canvasGroup.Alpha = UnknownAlpha;
            m_you.Active = false;
            m_playerName.Value = "";
            m_trophiesValue.Value = "";
            m_winValue.Value = "";
            m_playerIcon.Picture = null;
            m_flagIcon.Owner.Active = false;
        }

        /// <summary>Shows a player. With <paramref name="isAnimated"/>, their numbers run up.</summary>
        public void Fill(PVP_Player? player, bool isAnimated)
        {
            if (player is not { Details.IsEmpty: false })
                return;

            m_playerName.Value = Utility.EscapeName(player.Details.name);
            ShowPicture(player.Details);
            m_you.Active = player == MultiplayerData.Me;
            connectedLabel.Value = IsFriendMatch && player.ActorNumber == PhotonManager.MasterActorNumber ? "Match_Host" : "Match_Here";
            ShowConnection(PhotonManager.IsPlayerActive(player.ActorNumber));
            var current = (player.Stats.Wins, player.Stats.Trophies);
            if (current == shownStats)
                return;

            shownStats = current;
            Show(m_winValue, current.Wins, FormatVictories, delay: isAnimated ? CountTime : null);
            Show(m_trophiesValue, current.Trophies, FormatAmount, delay: isAnimated ? 2 * CountTime : null);
        }

        /// <summary>Counts up to the figure after this many seconds. Without a delay, shows it at once.</summary>
        static void Show(Text text, ulong figure, Func<double, string> format, float? delay)
        {
            if (delay is null)
                text.Value = format(figure);
            else
                _ = new Tween(text.Owner, CountTime, t => text.Value = format(figure * t)) { Delay = delay.Value, RealTime = true, Curve = Ease.Linear };
        }

        static string FormatAmount(double figure) => Utility.FormatAmount((int)figure);
        static string FormatVictories(double figure) => LocalizationPlatform.FormatText("Match_Won", FormatAmount(figure));

        public void ShowPicture(PVP_PlayerDetails details)
        {
            m_playerIcon.Picture = details.picture ?? Emblem.Find(details.picUrl, details.an);
            m_flagIcon.Code = details.ctry.ToUpperInvariant();
            m_flagIcon.Owner.Active = details.ctry.Length == 2;
        }

        public void ShowConnection(bool isHere)
        {
            m_canvasGroup.Alpha = isHere ? 1 : AwayAlpha;
            SetStatusLineVisible(connectedLabel, isHere);
            SetStatusLineVisible(m_disconnected, !isHere);
        }
    }

    /// <summary>Shows or hides the text together with its line.</summary>
    static void SetStatusLineVisible(Text label, bool isVisible) => label.Owner.Parent!.Active = isVisible;

    /// <summary>The part of a card with the player's stake, and whether they are ready.</summary>
    sealed class WagerData
    {
        public IconAmount m_wagerStamp = null!;
        public Text m_checkMark = null!;
        public Text m_choosing = null!;
        public Text m_yourTurn = null!;

        /// <summary>Shows the stake, unless it is 0, and whether the player is ready.</summary>
        public void WithWagerStamp(int stake, bool isReady, bool isOwn)
        {
            m_wagerStamp.Owner.Active = stake > 0;
            m_wagerStamp.Amount = Utility.FormatAmount(stake);
            SetStatusLineVisible(m_checkMark, isReady);
            SetStatusLineVisible(m_choosing, !isReady && !isOwn);
            SetStatusLineVisible(m_yourTurn, !isReady && isOwn);
        }
    }
}
