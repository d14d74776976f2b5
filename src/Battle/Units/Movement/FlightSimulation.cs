namespace Kestrova;

/// <summary>
/// Lets a unit fly above its place on the map: up and down between two heights, or at the height that it is told. It leans
/// into its turns.
/// </summary>
public sealed class FlightSimulation : Component
{
    const float FirstClimbDistance = 40;
    const float EndlessDuration = 999;
    const float HeightTolerance = 0.5f;

    /// <summary>Degrees in a frame above which the unit leans into a turn.</summary>
    const float TurningThreshold = 0.25f;

    const float MinSpeedFactor = 0.1f;
    const float MaxSpeedFactor = 1.9f;

    /// <summary>The part of the unit that is up in the air. The unit's own position stays on the map below.</summary>
    public SceneObject? vehicle { get => field.NullIfDestroyed(); set; }

    /// <summary>Seconds that a climb or a descent takes.</summary>
    public float flightTimeToDest = 7.5f;

    /// <summary>Seconds of hovering between climb and descent.</summary>
    public float hoverTime = 3.5f;
    public float MAX_HEIGHT = 60;
    public float MIN_HEIGHT = 20;

    /// <summary>Degrees a second.</summary>
    public float PITCH_SPEED = 5;

    /// <summary>Degrees a second into a turn.</summary>
    public float ROLL_SPEED = 30;

    /// <summary>Degrees a second back to level.</summary>
    public float ROLL_SPEED_STEADY = 15;

    /// <summary>Degrees.</summary>
    public float MAX_ROLL = 60;

    /// <summary>Metres from the vehicle's place down to its collider.</summary>
    public float colliderOffset = 7.5f;

    bool hoverEnabled;
    bool targetHeightSet;
    float hoverTimeTracker;
    float flightTimeTracker;
    float targetHeight;
    float direction;
    float dist;

    /// <summary>Seconds that the present hover lasts.</summary>
    float setHoverTime;

    /// <summary>Degrees, as are pitch and roll. The three are kept apart: added up in the vehicle's rotation, they would make it fly sideways in the end.</summary>
    float yaw;
    float pitch;
    float roll;
    BoxCollider? hull;

    protected override void OnCreated() => hull = Get<BoxCollider>();

    /// <summary>Starts level, also when the unit comes back from the pool.</summary>
    protected override void OnEnabled()
    {
        yaw = Turn.YawOf(Rotation);
        pitch = 0;
        roll = 0;
        targetHeightSet = false;
        targetHeight = 0;
        direction = 1;
        dist = FirstClimbDistance;
        EndHover();
    }

    public void enableHoverMode(bool enable, float waitTime)
    {
        if (enable)
            Hover(waitTime == 0 ? hoverTime : waitTime);
        else
            EndHover();
    }

    /// <summary>Sends the unit to a height, or lets it climb by itself again. The same height again changes nothing.</summary>
    public void enableTargetHeight(bool enable, float height, float waitTime)
    {
        if (targetHeight == height || vehicle is null)
            return;

        targetHeightSet = enable;
        targetHeight = height;
        if (waitTime > 0)
            Hover(waitTime);
        else
            EndHover();

        var currentHeight = vehicle.LocalPosition.Y;
        if (enable && height != currentHeight)
        {
            direction = MathF.Sign(height - currentHeight);
            dist = MathF.Abs(height - currentHeight);
        }
    }

    void Hover(float seconds)
    {
        hoverEnabled = true;
        hoverTimeTracker = 0;
        setHoverTime = seconds;
    }

    void EndHover()
    {
        hoverEnabled = false;
        flightTimeTracker = 0;
    }

    protected override void OnFrame()
    {
        if (vehicle is not { } flying)
            return;

        if (!hoverEnabled)
            Climb(flying);
        else
            UpdateHover();

        Roll();
        flying.LocalRotation = Turn.Euler(pitch, 0, roll);
    }

    /// <summary>Hovers, and levels the nose: a climb that was cut short leaves it up or down.</summary>
    void UpdateHover()
    {
        pitch = LevelOut(pitch, PITCH_SPEED);
        hoverTimeTracker += Time.Delta;
        if (hoverTimeTracker >= setHoverTime)
            EndHover();
    }

    static float LevelOut(float angle, float speed) => angle - Math.Clamp(angle, -speed * Time.Delta, speed * Time.Delta);

    void Climb(SceneObject flying)
    {
        var height = flying.LocalPosition.Y;
        var speed = dist / flightTimeToDest;
        if (targetHeightSet)
        {
            if (MathF.Abs(height - targetHeight) <= HeightTolerance)
                Hover(EndlessDuration);
        }
        else
            speed = ClimbByItself(height, speed);

        flying.LocalPosition += new Vector3(0, speed * Time.Delta * direction, 0);
        if (hull != null)
            hull.Centre = new(0, flying.LocalPosition.Y - colliderOffset, 0);
    }

    /// <summary>Climbs and sinks in turn: slowly at both ends of the way, with the nose down in one half and up in the other. Returns the speed.</summary>
    float ClimbByItself(float height, float speed)
    {
        if (height > MAX_HEIGHT)
            ReverseClimb(-1, height - MIN_HEIGHT);
        else if (height < MIN_HEIGHT && direction < 0)
            ReverseClimb(1, MAX_HEIGHT - height);

        flightTimeTracker += Time.Delta;
        var half = flightTimeToDest / 2;
        var isFirstHalf = flightTimeTracker < half;
        var t = isFirstHalf ? flightTimeTracker / half : MathF.Abs(flightTimeTracker - flightTimeToDest) / half;
        pitch += PITCH_SPEED * (isFirstHalf ? -1 : 1) * Time.Delta * direction;
        return float.Lerp(speed * MinSpeedFactor, speed * MaxSpeedFactor, MathF.Min(1, t));
    }

    void ReverseClimb(float direction, float distance)
    {
        this.direction = direction;
        dist = distance;
        Hover(hoverTime);
    }

    void Roll()
    {
        var before = yaw;
        yaw = Turn.YawOf(Rotation);
        var turnAngle = Turn.Difference(before, yaw);
        roll = MathF.Abs(turnAngle) <= TurningThreshold
            ? LevelOut(roll, ROLL_SPEED_STEADY)
            : Math.Clamp(roll - MathF.Sign(turnAngle) * ROLL_SPEED * Time.Delta, -MAX_ROLL, MAX_ROLL);
    }
}
