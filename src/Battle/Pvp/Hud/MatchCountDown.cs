namespace Kestrova;

/// <summary>The last seconds before a match begins, alike for all.</summary>
[InitializedAtStart]
public sealed class MatchCountDown : Component
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + "CountDownTimer_UGUI", o =>
    {
        o.OverlayCanvas(order: 100);
        var column = o.Column(8, Align.Centre);
        column.Text("Match_Begins", Font.Large).IsOutlined = true;
        var seconds = column.Text("", new(120, Weight.SemiBold));
        seconds.IsOutlined = true;
        o.Add<MatchCountDown>(countDown => countDown.seconds = seconds);
    });

    Text seconds = null!;
    int shownSeconds;

    protected override void OnFrame()
    {
        if (PhotonManager.Instance?.CountDownTimer is not { } timer)
            return;

        var remainingSeconds = (int)Math.Ceiling(timer.TimeRemaining);
        if (remainingSeconds <= 0 || remainingSeconds == shownSeconds)
            return;

        shownSeconds = remainingSeconds;
        seconds.Value = $"{remainingSeconds}";
        AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_CountDownTimerStart);
    }
}
