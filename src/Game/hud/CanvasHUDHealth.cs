namespace Kestrova;

/// Glass breaks over the view as the drone loses health: the last cracks are the first to come.
public sealed class CanvasHUDHealth : Component
{
    /// Points of health, not percent.
    const float healthAlertThreshold = 50;

    SceneObject[] imageCracks = [];
    GameSoundScript healthAlertSound = null!, crackSounds = null!;
    bool hasPlayedAlert, hasCracked;

    HealthScript? rudidHealth { get => field.Live(); set; }

    protected override void OnCreated()
    {
        (healthAlertSound, crackSounds) = (Owner.Voice("low_health"), Owner.Voice("hit_static"));
        imageCracks =
        [
            Crack(0).Left(-60).Top(190), Crack(1).Right(-90).Bottom(60), Crack(2).Left(300).Bottom(-160),
            Crack(3).Right(120).Top(-140), Crack(4).Right(300).Bottom(-240),
        ];
    }

    SceneObject Crack(int number) => Owner.Box("Crack").Add<Crack>(crack => crack.Number = number).Owner.Hidden();

    protected override void OnStarted() => rudidHealth = Scene.FindByTag("Zuvez")?.Get<HealthScript>();

    protected override void OnFrame()
    {
        var share = rudidHealth is { m_HealthMax: > 0 } health ? health.m_Health / health.m_HealthMax : 1;
        for (var i = 0; i < imageCracks.Length; i++)
            imageCracks[i].Active = share < (i + 2) / 10f;
        if (!hasCracked && imageCracks[^1].Active)
            crackSounds.PlaySound();
        hasCracked |= imageCracks[^1].Active;

        var isLow = rudidHealth?.m_Health < healthAlertThreshold;
        if (isLow && !hasPlayedAlert)
            healthAlertSound.PlaySound();
        hasPlayedAlert = isLow;
    }
}
