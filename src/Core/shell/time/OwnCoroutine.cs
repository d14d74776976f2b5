namespace Kestrova;

/// Counts real time for somebody who looks at it each frame.
public sealed class OwnCoroutine(float waitTime)
{
    float passed;

    /// Begins to count anew.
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
