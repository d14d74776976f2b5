namespace Kestrova;

/// <summary>Shows what the player has won from the pot, as a number that counts up. It pays nothing.</summary>
public sealed class CashMachineController : CashMachine
{
    const float Delay = 0.1f;
    const float Duration = 3.05f;

    public IOperation StartAnimation(int amount) => CountTo(amount, Delay, Duration, AudioManagerScript.CLIP_PVP_ResultScreen_WagerSound);
}
