namespace Kestrova;

/// <summary>Nothing in the game uses this. Counts real time. Its owner asks it each frame.</summary>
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

    /// <summary>True in the frame after the time has passed; then it counts anew.</summary>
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
