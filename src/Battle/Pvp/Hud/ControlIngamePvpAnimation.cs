namespace Kestrova;

/// <summary>Lets the plates of a match come in once everybody flies.</summary>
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
