namespace Kestrova;

/// <summary>Nothing in the game uses this. A timer, which runs nothing itself: its owner asks each frame whether an interval of real time has passed.</summary>
public sealed class OwnCoroutine(float waitTime)
{
    float elapsed;

    /// <summary>Sets the seconds to wait, and begins to count anew.</summary>
    public float SetWaitTime
    {
        set
        {
            waitTime = value;
            elapsed = 0;
        }
    }

    /// <summary>Adds the frame's time. True once the interval has passed; then the count begins anew.</summary>
    public bool ChectCoroutine()
    {
        if (elapsed > waitTime)
        {
            elapsed = 0;
            return true;
        }

        elapsed += Time.RealDelta;
        return false;
    }
}
