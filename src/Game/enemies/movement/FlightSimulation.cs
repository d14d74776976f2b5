namespace Kestrova;

/// Lets a unit fly above its place on the map: up and down between two heights, or at the height that it is told. It leans
/// into its turns.
public sealed class FlightSimulation : Component
{
    const float ForEver = 999, AtHeight = 0.5f, Turning = 0.25f, Slowest = 0.1f, Fastest = 1.9f;

    /// What flies; a part of the unit.
    public SceneObject? vehicle { get => field.Live(); set; }

    /// Seconds for a way up or down, and between them.
    public float flightTimeToDest = 7.5f, hoverTime = 3.5f;
    public float MAX_HEIGHT = 60, MIN_HEIGHT = 20;

    /// Degrees, and degrees a second.
    public float PITCH_SPEED = 5, ROLL_SPEED = 30, ROLL_SPEED_STEADY = 15, MAX_ROLL = 60;

    /// What is hit lies so far below the vehicle's place.
    public float colliderOffset = 7.5f;

    bool hoverEnabled, targetHeightSet;
    float hoverTimeTracker, setHoverTime, flightTimeTracker, targetHeight, yaw;
    float direction = 1, dist = 40;
    BoxCollider? hull;

    protected override void OnCreated() => (hull, yaw) = (Get<BoxCollider>(), Turn.YawOf(Rotation));

    public void enableHoverMode(bool enable, float waitTime)
    {
        if (enable)
            Hover(waitTime == 0 ? hoverTime : waitTime);
        else
            Fly();
    }

    /// The same height again changes nothing.
    public void enableTargetHeight(bool enable, float height, float waitTime)
    {
        if (targetHeight == height || vehicle is null)
            return;
        (targetHeightSet, targetHeight) = (enable, height);
        if (waitTime > 0)
            Hover(waitTime);
        else
            Fly();
        var now = vehicle.LocalPosition.Y;
        if (enable && height < now && direction > 0)
            (direction, dist) = (-1, now - height);
        else if (enable && height > now && direction < 0)
            (direction, dist) = (1, height - now);
    }

    void Hover(float seconds) => (hoverEnabled, hoverTimeTracker, setHoverTime) = (true, 0, seconds);
    void Fly() => (hoverEnabled, flightTimeTracker) = (false, 0);

    protected override void OnFrame()
    {
        if (vehicle is not { } flying)
            return;
        if (!hoverEnabled)
            Climb(flying);
        else if ((hoverTimeTracker += Time.Delta) >= setHoverTime)
            Fly();
        Roll(flying);
    }

    void Climb(SceneObject flying)
    {
        var (height, speed) = (flying.LocalPosition.Y, dist / flightTimeToDest);
        if (targetHeightSet)
        {
            if (MathF.Abs(height - targetHeight) <= AtHeight)
                Hover(ForEver);
        }
        else
            speed = ClimbByItself(flying, height, speed);
        flying.LocalPosition += new Vector3(0, speed * Time.Delta * direction, 0);
        if (hull != null)
            hull.Centre = new(0, flying.LocalPosition.Y - colliderOffset, 0);
    }

    /// Slowly at both ends of the way, with its nose down in the one half and up in the other.
    float ClimbByItself(SceneObject flying, float height, float speed)
    {
        if (height > MAX_HEIGHT)
            Turnabout(-1, height - MIN_HEIGHT);
        else if (height < MIN_HEIGHT && direction < 0)
            Turnabout(1, MAX_HEIGHT - height);
        flightTimeTracker += Time.Delta;
        var half = flightTimeToDest / 2;
        var isFirstHalf = flightTimeTracker < half;
        var t = isFirstHalf ? flightTimeTracker / half : MathF.Abs(flightTimeTracker - flightTimeToDest) / half;
        flying.LocalRotation *= Turn.Euler(PITCH_SPEED * (isFirstHalf ? -1 : 1) * Time.Delta * direction, 0, 0);
        return float.Lerp(speed * Slowest, speed * Fastest, MathF.Min(1, t));
    }

    void Turnabout(float to, float way)
    {
        (direction, dist) = (to, way);
        Hover(hoverTime);
    }

    void Roll(SceneObject flying)
    {
        var before = yaw;
        yaw = Turn.YawOf(Rotation);
        var turned = Turn.Difference(before, yaw);
        var roll = Turn.AnglesOf(flying.LocalRotation).Z;
        var speed = MathF.Abs(turned) <= Turning ? -MathF.Sign(roll) * MathF.Min(ROLL_SPEED_STEADY, MathF.Abs(roll) / Time.Delta)
            : MathF.Abs(roll) > MAX_ROLL ? 0
            : -MathF.Sign(turned) * ROLL_SPEED;
        if (speed != 0)
            flying.LocalRotation *= Turn.Euler(0, 0, speed * Time.Delta);
    }
}
