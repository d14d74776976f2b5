using System.Globalization;

namespace Kestrova;

partial class PlayerCardData
{
    /// What a card shows of its player.
    public sealed class ResultScreenData
    {
        const int MAX_CHAR_COUNT = 11;
        const float CountTime = .5f, Away = .5f, Unknown = .3f;

        public CanvasGroup? m_canvasGroup;
        public Image? m_playerIcon;
        public CountryCode? m_flagIcon;
        public Text? m_playerName, m_playerPosition, m_trophiesValue, m_winValue;

        /// In words, whether he is connected; and a mark on the player's own card.
        public Text? m_disconnected, m_connected;
        public SceneObject? m_you;
        public bool IsForFriends;

        (ulong Wins, ulong Trophies)? shown;

        public void Clear()
        {
            shown = null;
            m_canvasGroup?.Alpha = Unknown;
            m_you?.Active = false;
            foreach (var text in new[] { m_playerName, m_playerPosition, m_trophiesValue, m_winValue })
                text?.Value = "";
            m_playerIcon?.Picture = null;
            m_flagIcon?.Owner.Active = false;
        }

        /// His figures may run up to what they are.
        public void Fill(PVP_Player? player, bool counts)
        {
            if (player is not { Details.IsEmpty: false })
                return;
            m_playerName?.Value = Markup.AsTyped(PlayerName(player.Details.name));
            ShowPicture(player.Details);
            m_you?.Active = player == Players.Me;
            m_connected?.Value = IsForFriends && player.an == PhotonManager.MasterActorNumber ? "Match_Host" : "Match_Here";
            ShowConnection(PhotonManager.IsPlayerActive(player.an));
            var now = (player.Stats.Wins, player.Stats.Trophies);
            if (now == shown)
                return;
            shown = now;
            Show(m_winValue, now.Wins, Won, counts ? CountTime : 0);
            Show(m_trophiesValue, now.Trophies, Amount, counts ? 2 * CountTime : 0);
        }

        static void Show(Text? text, ulong figure, Func<double, string> say, float delay)
        {
            if (delay == 0)
                text?.Value = say(figure);
            else if (text != null)
                _ = new Tween(text.Owner, CountTime, t => text.Value = say(figure * t)) { Delay = delay, RealTime = true, Curve = Ease.Linear };
        }

        static string Amount(double figure) => Utility.Amount((int)figure);
        static string Won(double figure) => LocalizationPlatform.GetTranslatedText("Match_Won").Fill(Amount(figure));

        /// What others know of him is from before the match.
        public void FillPlace(PVP_Player? player, int place)
        {
            Fill(player, counts: false);
            if (player is not { Details.IsEmpty: false })
                return;
            var change = PVP_ChallengesManager.Self.m_PVPCurrentFightData?.GetTrophiesWinLose(place - 1) ?? 0;
            m_playerPosition?.Value = $"{place}";
            m_winValue?.Value = Won(player.Stats.Wins + (place == 1 ? 1u : 0));
            m_trophiesValue?.Value = Amount(Math.Max(0, player.Stats.Trophies + (double)change))
                + (change > 0 ? $" <color=green>+{change}</color>" : $" <color=red>−{-change}</color>");
        }

        /// Letters as people count them.
        static string PlayerName(string name) =>
            new StringInfo(name) is { LengthInTextElements: > MAX_CHAR_COUNT } letters ? letters.SubstringByTextElements(0, MAX_CHAR_COUNT) + "…" : name;

        public void ShowPicture(PVP_PlayerDetails details)
        {
            m_playerIcon?.Picture = details.picture.Live() ?? Emblem.Find(details.picUrl, details.an);
            m_flagIcon?.Code = details.ctry.ToUpperInvariant();
            m_flagIcon?.Owner.Active = details.ctry.Length == 2;
        }

        public void ShowConnection(bool isHere)
        {
            m_canvasGroup?.Alpha = isHere ? 1 : Away;
            Foot(m_connected, isHere);
            Foot(m_disconnected, !isHere);
        }
    }

    /// The text's whole line.
    static void Foot(Text? says, bool isSeen) => says?.Owner.Parent!.Active = isSeen;

    /// What he has staked, and whether he is ready.
    public sealed class WagerData
    {
        public Price? m_wagerStamp;
        public Text? m_checkMark, m_choosing;

        public void WithWagerStamp(int staked, bool isReady)
        {
            m_wagerStamp?.Owner.Active = staked > 0;
            m_wagerStamp?.Amount = Utility.Amount(staked);
            Foot(m_checkMark, isReady);
            Foot(m_choosing, !isReady);
        }
    }
}
