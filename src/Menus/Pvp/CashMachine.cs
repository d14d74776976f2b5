namespace Kestrova;

/// <summary>A counter for money that runs up to its amount, with a sound.</summary>
public abstract class CashMachine : Component
{
    public Text Counter = null!;

    Tween? counting;

    /// <summary>The amount that is shown.</summary>
    public int current { get; private set; }

    protected override void OnCreated() => Show(0);

    protected Tween CountTo(int amount, float wait, float duration, string sound)
    {
        AudioManagerScript.PlayAudioClipByName(sound);
        var from = current;
        counting = new(this, duration, t => Show((int)(from + (amount - from) * (double)t)))
        {
            Delay = wait,
            Curve = Ease.Linear,
            RealTime = true,
            Completed = () =>
            {
                AudioManagerScript.StopAudioClipByName(sound);
                AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_WagerMachine_CountEnd);
            },
        };
        return counting;
    }

    protected void Show(int amount)
    {
        current = amount;
        Counter.Value = Utility.FormatAmount(amount);
    }

    /// <summary>Shows the final amount at once.</summary>
    public void Finish() => counting?.Finish();
}
