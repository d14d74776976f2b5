/*
 * Shows the noise meter as a scrolling wave whose picture, colour and speed follow the danger
 * level. The wave pictures are drawn from recipes that share their names with the noiseWaves
 * table, where OnUpdateFrenzyMeter looks them up. OnCreated builds the meter and sets it to LOW
 * before it listens for changes, and OnStarted hides it in missions without frenzy. Warnings go
 * through ShowWarning, and two flags keep parts of them from coming twice.
 */
using SkiaSharp;

namespace Kestrova;

/// <summary>Shows how loud the player's weapons have been, in missions in which the infected hear them.</summary>
[InitializedAtStart]
public sealed class CanvasHUDFrenzy : Component
{
    const int Width = 176;
    const int Height = 40;

    /// <summary>The wave of each danger level: its picture, its colour, and its speed in picture widths a second.</summary>
    static readonly (string Picture, SKColor WaveColor, float FrenzyWaveSpeed)[] noiseWaves =
        [("Hud/Calm", Look.Good, 0.3f), ("Hud/Loud", Look.Gold, 0.7f), ("Hud/Wild", Look.Bad, 1.4f)];

    /// <summary>
    /// Must stay below noiseWaves, as static fields are set in the order they are written. Level 0
    /// gets a swing of 4 and 2 waves, level 2 a swing of 16 and 4 waves. With half the stroke, 17.5
    /// pixels from the middle still fit into the height of 40.
    /// </summary>
    static readonly PictureRecipe[] pictures = [.. noiseWaves.Select((wave, level) =>
        new PictureRecipe(wave.Picture, Width, Height, canvas => Draw(canvas, swing: 4 + level * 6, waveCount: 2 + level)))];

    /// <summary>Holds the plate of the noise.</summary>
    public SceneObject SideColumn = null!;

    SceneObject FrenzyBGContainer = null!;
    Plate m_FrenzyWaveBox = null!;
    Image m_FrenzyWaveImage = null!;
    AnimateTextureUV m_AnimateTextureUV = null!;
    Callout TextFrenzyDangerWarning = null!;
    Callout TextFrenzyDangerWarningSubText = null!;
    /// <summary>
    /// Set with the first MEDIUM warning and not cleared afterwards, so a level that goes up and
    /// down warns once in the life of this component.
    /// </summary>
    bool isMediumLevelTextShown;
    bool isDangerLevelSubTextShown;

    /// <summary>
    /// Draws whole waves, so the line is at mid-height at both edges and the picture joins up with
    /// itself as it scrolls. The cosine varies the height of the waves: with swing 4 and 2 waves, x
    /// = 22 gives a sine of 1 and a cosine of about 0.71, so y is about 22.8.
    /// </summary>
    static void Draw(SKCanvas canvas, float swing, int waveCount)
    {
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 3, Color = SKColors.White };
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, Height / 2);
        for (var x = 1; x <= Width; x++)
            builder.LineTo(x, Height / 2 + swing * MathF.Sin(x * waveCount * MathF.Tau / Width) * MathF.Cos(x * MathF.Tau / Width));

        using var path = builder.Detach();
        canvas.DrawPath(path, line);
    }

    protected override void OnCreated()
    {
        FrenzyBGContainer = SideColumn.Glass("Noise").Size(244, 52).Pad(14, 6);
        m_FrenzyWaveBox = FrenzyBGContainer.Get<Plate>()!;
        var row = FrenzyBGContainer.Row(10);
        row.Icon("sound", 28, Look.PrimaryText);
        m_FrenzyWaveImage = row.Box("Wave").Size(Width, Height).Add<Image>();
        m_AnimateTextureUV = m_FrenzyWaveImage.Owner.Add<AnimateTextureUV>(animation => animation.image = m_FrenzyWaveImage);
        TextFrenzyDangerWarning = Owner.Callout("Warning", Font.Title).Top(270);
        TextFrenzyDangerWarningSubText = Owner.Callout("Advice", Font.PanelTitle).Top(360);
        OnUpdateFrenzyMeter(FrenzyDangerLevel.LOW);

        Listen(MessageManagerScript.OnUpdateFrenzyMeter, OnUpdateFrenzyMeter);
        Listen(MessageManagerScript.OnFrenzyModeLevelChange, OnUpdateFrenzyMeter);
        Listen(MessageManagerScript.ShowFrenzyModeMesage, ShowFrenzyModeMesage);
        Listen(MessageManagerScript.OnToggleFrenzyMode, OnToggleFrenzyMode);
        Listen(MessageManagerScript.MissionStartEventList, () => m_AnimateTextureUV.m_animateUV = true);
        Listen(MessageManagerScript.MissionEndEventList, _ => m_AnimateTextureUV.m_animateUV = false);
    }

    protected override void OnStarted() => FrenzyBGContainer.Active = MissionManagerScript.Instance?.isFrenzyActive() == true;

    void OnUpdateFrenzyMeter(FrenzyDangerLevel level)
    {
        // The number of the level is the index, so the order of the table has to match that of
        // FrenzyDangerLevel.
        var wave = noiseWaves[(int)level];
        m_FrenzyWaveImage.Picture = Resources.Picture(wave.Picture);
        m_FrenzyWaveImage.Colour = wave.WaveColor;
        m_FrenzyWaveBox.Colour = level == FrenzyDangerLevel.LOW ? null : wave.WaveColor;
        m_AnimateTextureUV.moveTextureSpeedX = wave.FrenzyWaveSpeed;
        if (level != FrenzyDangerLevel.MEDIUM || isMediumLevelTextShown)
            return;

        isMediumLevelTextShown = true;
        ShowWarning("Label_Warining", "Label_YellowSubText", Look.Gold);
    }

    void ShowWarning(string headline, string advice, SKColor colour)
    {
        TextFrenzyDangerWarning.Show(headline, colour, 2);
        // Empty advice leaves the second callout as it is; it isn't hidden.
        if (advice != "")
            TextFrenzyDangerWarningSubText.Show(advice, colour, 2);
    }

    void ShowFrenzyModeMesage()
    {
        OnUpdateFrenzyMeter(FrenzyDangerLevel.HIGH);
        // Reads the flag before the next line sets it: the headline comes each time, the advice
        // only the first time.
        ShowWarning("Label_Frenzy", isDangerLevelSubTextShown ? "" : "Label_FrenzySubText", Look.Bad);
        isDangerLevelSubTextShown = true;
    }

    void OnToggleFrenzyMode(bool active)
    {
        if (MissionManagerScript.Instance?.m_FrenzyModeController is null)
            return;

        FrenzyBGContainer.Active = active;
        if (!active)
            return;

        // Switching the mode on clears warnings still on the screen; switching it off only hides
        // the meter.
        TextFrenzyDangerWarning.Hide();
        TextFrenzyDangerWarningSubText.Hide();
    }
}
