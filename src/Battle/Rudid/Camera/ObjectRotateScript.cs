namespace Kestrova;

/// <summary>Turns the anchor of the drone's rig, so that the view circles the battlefield; the player can hurry or reverse it.</summary>
public sealed class ObjectRotateScript : Component
{
    /// <summary>Seconds in which the turning gets to its new speed.</summary>
    const float TIME_CHANGE = 0.5f;

    /// <summary>Degrees a second while the player turns the view.</summary>
    const float SPEED_INPUT = 25;

    /// <summary>Degrees a second: Y clockwise as seen from above, Z about the forward axis. X is ignored.</summary>
    public Vector3 m_RotateRate;

    /// <summary>The rate with which the scene began. Never changes afterwards.</summary>
    Vector3 m_RotateStart;

    /// <summary>Always the same as <see cref="m_RotateStart"/>. The view goes on at this rate after a lesson has held it still.</summary>
    Vector3 m_DefaultRotateVal;

    protected override void OnCreated()
    {
        m_RotateStart = m_RotateRate;
        m_DefaultRotateVal = m_RotateRate;
        Listen(MessageManagerScript.OnRudidRotateFtue, OnRotate);
    }

    protected override void OnPhysicsStep()
    {
        if (m_RotateRate != default)
            Owner.LocalRotation *= Turn.Euler(0, -m_RotateRate.Y * Time.PhysicsStep, m_RotateRate.Z * Time.PhysicsStep);
    }

    /// <summary>Lets the view circle if <paramref name="isFlage"/> is true; otherwise holds it still, for a lesson.</summary>
    public void OnRotate(bool isFlage) => m_RotateRate = isFlage ? m_DefaultRotateVal : default;

    /// <summary>Turns the view the other way, or faster. Without input it goes on the way it turns, at its own speed.</summary>
    public void ChangeDirection(int dir, bool input)
    {
        MessageManagerScript.OnFtueRudidRotateEvent(dir);   // only tells the lessons
        // A positive direction turns at a negative rate.
        if (dir == 0)
            dir = m_RotateRate.Y > 0 ? -1 : 1;

        var speed = input ? SPEED_INPUT : MathF.Abs(m_RotateStart.Y);
        StopTasks();
        StartTask(Change(m_RotateStart with { Y = speed * -dir }));
    }

    Steps Change(Vector3 target)
    {
        var before = m_RotateRate;
        var secondsLeft = TIME_CHANGE;
        while (secondsLeft > 0)
        {
            secondsLeft -= Time.Delta;
            m_RotateRate = Vector3.Lerp(target, before, MathF.Max(0, secondsLeft) / TIME_CHANGE);
            yield return NextFrame;
        }
    }
}
