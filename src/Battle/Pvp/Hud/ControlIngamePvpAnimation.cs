namespace Kestrova;

/// <summary>Fades in a match's part of the HUD when the match begins.</summary>
public sealed class ControlIngamePvpAnimation : Component
{
    const float StartDelay = 1;

    public Tween[] AllTween = [];

    protected override void OnStarted() => Listen(MessageManagerScript.OnPlayInmageAnimation, DoPlay);

    void DoPlay() => StartTask(DoRestart());

    Steps DoRestart()
    {
        yield return Seconds(StartDelay);
        Array.ForEach(AllTween, tween => tween.Restart());
    }
}
