using SkiaSharp;

namespace Kestrova;

partial class PlayerCardData
{
    const float BorderWidth = 2;
    const float FootHeight = 80;
    const float StakeHeight = 76;
    const float EmblemSize = 128;
    const float LargeEmblemSize = 176;

    /// <summary>Five cards fill the screen's width.</summary>
    public const float Width = (1920 - 2 * Look.Margin - 4 * Look.Gap) / 5f;

    /// <summary>Builds a free seat. Its text depends on whether friends or strangers are expected.</summary>
    public static PlayerCardData Build(SceneObject o, bool isFriendMatch)
    {
        var card = o.Box("Seat").Width(Width);
        return card.Add<PlayerCardData>(seat =>
        {
            seat.ResultObj = card.Box("Pilot").Fill();   // the player in the seat
            seat.ResultObj.Add<Plate>();
            seat.BuildPilot(seat.ResultObj, isFriendMatch ? EmblemSize : LargeEmblemSize);
            seat.resultData.IsFriendMatch = isFriendMatch;
            seat.PrefightObj = card.Column(gap: 0).Named("Stake").Left(BorderWidth).Right(BorderWidth).Bottom(BorderWidth);
            seat.BuildStake(seat.PrefightObj);
            seat.MatchMackingObj = card.Box("Free").Fill();
            seat.MatchMackingObj.Add<FreeSeat>();
            BuildFree(seat.MatchMackingObj.Column(16, Align.Centre), isFriendMatch);
        });
    }

    void BuildPilot(SceneObject o, float emblem)
    {
        var column = o.Column(8, Align.Centre, Align.Centre).Left(12).Right(12).Top(12).Bottom(FootHeight);
        resultData.m_canvasGroup = column.Add<CanvasGroup>();
        resultData.m_playerIcon = column.Box("Emblem").Size(emblem, emblem).Add<Image>();
        var name = column.Row(10).Named("Name");
        resultData.m_flagIcon = name.Country("");
        resultData.m_playerName = name.Text("", Font.PanelTitle);
        var trophies = column.Row(10).Named("Trophies");
        trophies.Icon("trophy", 30);
        resultData.m_trophiesValue = trophies.Text("", Font.Emphasis);
        resultData.m_winValue = column.Text("", Font.Label, Look.SecondaryText);
        resultData.m_you = o.YouTag().Left(16).Top(16);
        resultData.connectedLabel = BuildStatusLine(o, "check", "Match_Here", Look.Good);
        resultData.m_disconnected = BuildStatusLine(o, "warning", "Match_Away", Look.SecondaryText);
    }

    /// <summary>Builds a line of text at the card's lower edge. Good news is on a stronger ground, and underlined.</summary>
    static Text BuildStatusLine(SceneObject o, string icon, string label, SKColor colour, SKColor? underline = null)
    {
        var isGood = colour == Look.Good;
        if (isGood)
            underline ??= colour;

        var foot = o.Row(12, justify: Align.Centre).Named(label).Left(BorderWidth).Right(BorderWidth).Bottom(BorderWidth).Height(FootHeight);
        foot.Add<Plate>(plate =>
        {
            plate.Kind = PlateKind.Plain;
            plate.Colour = Look.Mix(colour, Look.Panel, isGood ? 0.78f : 0.94f);
        });
        if (underline is { } line)
            foot.Plate(PlateKind.Plain, line).IgnoreLayout().Left(0).Right(0).Bottom(0).Height(BorderWidth * 2);

        foot.Icon(icon, 28, colour);
        return foot.Text(label, Font.Emphasis, colour);
    }

    void BuildStake(SceneObject o)
    {
        var line = o.Row(12).Height(StakeHeight).Pad(24, 0);
        line.Text("Lable_Wager", Font.Label, Look.SecondaryText).Grow();
        m_wagerData.m_wagerStamp = line.IconAmount("cash", "");
        m_wagerData.m_checkMark = BuildStatusLine(o, "check", "Match_Ready", Look.Good);
        m_wagerData.m_choosing = BuildStatusLine(o, "timer", "Match_Choosing", Look.SecondaryText);
        m_wagerData.m_yourTurn = BuildStatusLine(o, "timer", "Match_YourTurn", Look.PrimaryText, Look.Amber);
    }

    static void BuildFree(SceneObject o, bool isFriendMatch)
    {
        if (isFriendMatch)
            o.Icon("friends", 56, Look.MutedText);
        else
            o.Box("Ring").Add<Spinner>(ring => ring.IsVisibleAtOnce = true).Owner.Add<CardLoadingAnimation>();

        o.Text(isFriendMatch ? "Match_FreeSeat" : "Match_Looking", Font.Label, Look.SecondaryText);
    }
}
