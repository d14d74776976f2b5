namespace Kestrova;

/// Nothing in the game uses this. Counts real time. Its owner asks it each frame.
public sealed class OwnCoroutine(float waitTime)
{
    float passed;

    /// Sets the seconds to wait, and begins to count anew.
    public float SetWaitTime { set => (waitTime, passed) = (value, 0); }

    /// True in the frame after the time has passed; then it counts anew.
    public bool ChectCoroutine()
    {
        if (passed > waitTime)
        {
            passed = 0;
            return true;
        }
        passed += Time.RealDelta;
        return false;
    }
}
