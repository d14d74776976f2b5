/*
 * Runs the shown number to a new amount in real time, with a sound from the call, even during the
 * wait, until the count completes. Subclasses begin it through CountTo, which goes on from the
 * amount shown.
 */
namespace Kestrova;

/// Counts money, and is heard doing so.
public abstract class CashMachine : Component
{
    /// <summary>
    /// Must be set before OnCreated, which writes to it.
    /// </summary>
    public Text Counter = null!;

    Tween? count;

    /// What it shows.
    public int current { get; private set; }

    protected override void OnCreated() => Show(0);

    protected Tween CountTo(int amount, float wait, float duration, string sound)
    {
        AudioManagerScript.PlayAudioClipByName(sound);
        var from = current;
        // Halfway from 100 to 300 shows 200; double keeps large amounts exact where float would
        // round.
        return count = new(this, duration, t => Show((int)(from + (amount - from) * (double)t)))
        {
            Delay = wait, Curve = Ease.Linear, RealTime = true, Completed = () =>
            {
                AudioManagerScript.StopAudioClipByName(sound);
                AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_WagerMachine_CountEnd);
            },
        };
    }

    protected void Show(int amount)
    {
        current = amount;
        Counter.Value = Utility.Amount(amount);
    }

    /// At once.
    public void Finish() => count?.Finish();
}
