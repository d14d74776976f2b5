namespace Kestrova;

/// <summary>Counts up what a player has won from the pot.</summary>
public sealed class CashMachineController : CashMachine
{
    const float Wait = 0.1f;
    const float Duration = 3.05f;

    public IOperation StartAnimation(int amount) => CountTo(amount, Wait, Duration, AudioManagerScript.CLIP_PVP_ResultScreen_WagerSound);
}
