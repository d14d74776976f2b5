/*
 * Shows how a mission ended, in one sequence that starts when the panel is created. OnCreated
 * reads IsWon once and hands the translated outcome to End, so a later change of state doesn't
 * alter the text. End then blackens the picture, types the text, fades it out and calls
 * MissionLeave.Quit, each step waiting for the one before.
 */
namespace Kestrova;

/// <summary>Nothing in the game uses this. Ends a mission: the picture turns black, and the outcome is written letter by letter.</summary>
[InitializedAtStart]
public sealed class D_Panel_FadeToBlack : Q_Panel
{
    const float PictureFadeTime = 1;
    const float LetterTime = 0.15f;
    const float ReadingTime = 1;
    const float TextFadeTime = 0.5f;
    const float MenuDelay = 2;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + "FadeToBlackScreen", o =>
    {
        var panel = o.Add<D_Panel_FadeToBlack>();
        o.OverlayCanvas(order: 500);
        panel.black = o.Plate(PlateKind.Plain, SkiaSharp.SKColors.Black).Fill().Owner.Add<CanvasGroup>(g => g.Alpha = 0);
        panel.m_missionComplteText = o.Text("", Font.Huge);
    });

    CanvasGroup black = null!;
    Text m_missionComplteText = null!;

    /// <summary>
    /// In a match where the player has triggers, PreviewResult alone decides. Otherwise the mission
    /// state does, and any state but the two completed ones counts as lost.
    /// </summary>
    static bool IsWon => PersistentDataManager.IsMatch && PVP_ChallengesManager.Self.MultiplayerData.MyPlayerTriggers is { } ownTriggers
        ? ownTriggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.PreviewResult)   // flown to the end
        : MissionManagerScript.GetMissionState() is MissionState.Completed or MissionState.Completed_Survival;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (PersistentDataManager.IsMatch)
            AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_Mission_complete);

        StartTask(End(LocalizationPlatform.GetTranslatedText(IsWon ? "Mission_Completed" : "Mission_Failed")));
    }

    /// <summary>Runs in real time, since the mission may stand still by now.</summary>
    Steps End(string outcome)
    {
        yield return Until(new Tween(black, PictureFadeTime, t => black.Alpha = t) { RealTime = true });
        m_missionComplteText.Width(Game.Current.Canvases.TextShaper.Width(outcome, Font.Huge) + 1);   // letters stay where they are
        // Counts from 1 up to the full length, so the last pass writes the whole outcome: 10
        // letters take 10 × 0.15 = 1.5 seconds.
        for (var letters = 1; letters <= outcome.Length; letters++)
        {
            yield return RealSeconds(LetterTime);
            m_missionComplteText.Value = outcome[..letters];
        }

        yield return RealSeconds(ReadingTime);
        // Only the text fades here, its opacity going from 1 to 0 as t rises; the black plate
        // stays until the scene changes.
        yield return Until(new Tween(this, TextFadeTime, t => m_missionComplteText.Colour = Look.PrimaryText.Alpha(1 - t))
        {
            RealTime = true,
        });
        yield return RealSeconds(MenuDelay);
        MissionLeave.Quit();
    }
}
