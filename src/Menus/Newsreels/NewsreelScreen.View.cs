namespace Kestrova;

[InitializedAtStart]
partial class NewsreelScreen
{
    const int Order = 150;

    /// <summary>The place is all that is heard beside the voice, so it may be louder than under a battle.</summary>
    const float PlaceVolume = 2.5f;

    static readonly Popup<Inputs> popup = new(Name, (o, inputs) =>
    {
        var screen = o.Add<NewsreelScreen>(s => s.inputs = inputs);
        o.Add<BackKeyCapture>();
        o.Screen(Order).Get<Canvas>()!.IsModal = true;
        o.Box("Black").Fill().Add<Plate>(p => { p.Kind = PlateKind.Plain; p.Colour = Look.NearBlack; });
        screen.still = o.Picture($"Places/{inputs.Reel.Place}", Fit.Cover).Named("Still").Fill(-PanDistance / 2);
        screen.film = o.Box("Film").Fill().Hidden().Add<Image>(film => film.Fit = Fit.Stretch);
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.86f)).Left(0).Right(0).Bottom(0).Height(460);
        screen.BuildWords(o.Column(10).Left(Look.Margin * 2).Right(Look.Margin * 2).Bottom(72).Height(250));
        screen.BuildCountdown(o.Row(24).Right(Look.Margin).Top(Look.Margin));
        screen.music = AddSource(o);
        screen.ambience = AddSource(o);
        screen.voice = AddSource(o);
        screen.ambience.Loops = true;
        screen.ambience.Volume = PlaceVolume;
    });

    Image still = null!;
    Image film = null!;
    Text subtitle = null!;
    Text countdown = null!;
    SoundSource music = null!;
    SoundSource ambience = null!;
    SoundSource voice = null!;

    /// <summary>All else is hushed while this group is heard.</summary>
    static SoundSource AddSource(SceneObject o) => o.Add<SoundSource>(s => { s.Is2D = true; s.Group = "Newsreel"; });

    void BuildWords(SceneObject o)
    {
        o.Text("Label_Newsreel", Font.Emphasis, Look.Amber);
        o.Text(inputs.Reel.Headline, new(60, Weight.SemiBold)).Named("Headline");
        subtitle = o.Paragraph("", Look.PrimaryText).Named("Words");
        subtitle.Font = Font.Lead with { Size = 30 };
    }

    /// <summary>The player sees how long it takes, that only the end pays, and how to leave.</summary>
    void BuildCountdown(SceneObject o)
    {
        var plate = o.Row(16).Pad(24, 0).Height(64).Named("Countdown");
        plate.Add<Plate>(p => { p.Kind = PlateKind.Plain; p.Colour = Look.NearBlack.Alpha(0.66f); });
        plate.Text("Label_PaysAtEnd", Font.Label, Look.SecondaryText);
        plate.Icon("timer", 28, Look.Amber);
        countdown = plate.Text($"{SecondsLeft(0)}", Font.Emphasis, align: Align.End).Named("Seconds").Width(32);
        var closeButton = o.Button("Label_Close", key: Key.Escape).Height(64);
        closeButton.NeverTakesFocusFirst = true;
        closeButton.Clicked = OnClose;
    }
}
