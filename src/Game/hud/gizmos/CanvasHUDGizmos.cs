namespace Kestrova;

/// Where the drone looks, and how its radio and its battery are doing. The last two are for the feeling only.
public sealed class CanvasHUDGizmos : Component
{
    const int SIGNAL_COUNT = 5, BATTERY_COUNT = 4;

    /// Windows higher than this share of their width have no room for it.
    const float TooHigh = 0.7f;

    HeadingTape heading = null!;
    Rounds signal = null!, battery = null!;
    Text textBattery = null!;
    float batteryPercent;

    /// Degrees from north to east. On the map north is at -Z, and east at +X.
    public static float Heading => CanvasHUDMain.Eye?.Owner.Forward is { } way ? MathF.Atan2(way.X, -way.Z) * 180 / MathF.PI : 0;

    static float Any(float from, float to) => from + (to - from) * Game.Current.Random.NextSingle();

    protected override void OnCreated()
    {
        heading = Owner.Box("Heading").Top(14).Add<HeadingTape>();
        var status = Owner.Row(10).Left(40).Bottom(186).Named("Status");
        signal = Gauge("online", SIGNAL_COUNT, 52);
        battery = Gauge("charge", BATTERY_COUNT, 44);
        textBattery = status.Text("", Font.Small, Look.Text2).Named("Battery");
        textBattery.IsOutlined = true;
        status.Active = (float)Screen.Height / Screen.Width < TooHigh;
        batteryPercent = Any(75, 100);

        Rounds Gauge(string icon, int count, float width)
        {
            status.Icon(icon, 20, Look.Text).IsOutlined = true;
            return status.Box("Gauge").Size(width, 14).Add<Rounds>(r => r.Count = count);
        }
    }

    protected override void OnStarted()
    {
        UpdateSignal();
        UpdateBattery();
    }

    protected override void OnFrame() => heading.Heading = Heading;

    void UpdateSignal()
    {
        After(Any(10, 20), nameof(UpdateSignal));
        signal.Loaded = Math.Clamp((int)MathF.Ceiling(Any(-100, 100) / (150 - batteryPercent)), 0, SIGNAL_COUNT);
    }

    void UpdateBattery()
    {
        After(Any(5, 10), nameof(UpdateBattery));
        batteryPercent = MathF.Max(1, batteryPercent - Any(0, 0.5f));
        battery.Loaded = (int)MathF.Ceiling(batteryPercent / 25);
        battery.Colour = batteryPercent < 25 ? Look.Bad : batteryPercent < 75 ? Look.Gold : Look.Good;
        textBattery.Value = $"{MathF.Ceiling(batteryPercent)} %";
    }
}
